import {useState} from 'react';
import {REQUEST_AVAILABILITY, type RequestAvailability} from '../../store/constants';
import type {OwnShiftRequest} from '../../store/requests';
import {hasOpenSeat} from '../state/batches';

const {ACCEPTED, UNRESPONDED} = REQUEST_AVAILABILITY;

/**
 * The answers that the user has chosen and not sent yet, in the order of the taps. One whose shift has been taken,
 * or which the service holds already, is none any more.
 */
export const useChangedRequestMap = (requests: readonly OwnShiftRequest[]) => {
  const [chosen, setChosen] = useState<ReadonlyMap<string, RequestAvailability>>(new Map());
  const open = new Map(requests.filter(hasOpenSeat).map(({id, availability}) => [id, availability]));
  const changedRequestMap = new Map(
    [...chosen].filter(([id, availability]) => open.has(id) && open.get(id) !== availability),
  );

  const answerOf = ({id, availability}: OwnShiftRequest) => changedRequestMap.get(id) ?? availability;
  const toggleRequest = (request: OwnShiftRequest) => {
    const next = new Map(changedRequestMap);
    if (!next.delete(request.id)) next.set(request.id, request.availability === ACCEPTED ? UNRESPONDED : ACCEPTED);
    setChosen(next);
  };
  /** What was sent; an answer that was chosen meanwhile stays. */
  const forget = (sent: readonly {id: string; availability: RequestAvailability}[]) =>
    setChosen(
      held =>
        new Map([...held].filter(([id, answer]) => !sent.some(one => one.id === id && one.availability === answer))),
    );
  return {changedRequestMap, answerOf, toggleRequest, forget};
};
