import {useState} from 'react';
import {REQUEST_AVAILABILITY, type OwnShiftRequest} from '@/model/shiftRequest';
import type {ShiftRequestAnswer} from '@/store/schedule/employee/requests';
import {hasOpenSeat} from '@/store/schedule/employee/shiftBatches';

const {ACCEPTED, UNRESPONDED} = REQUEST_AVAILABILITY;

const otherAnswer = ({availability}: OwnShiftRequest) => (availability === ACCEPTED ? UNRESPONDED : ACCEPTED);

/** Somebody may take the shift, or its hours may change, before the answer is sent. */
const isAsSeen = (seen: OwnShiftRequest, now?: OwnShiftRequest) =>
  now !== undefined &&
  hasOpenSeat(now) &&
  now.availability === seen.availability &&
  now.Shift.timeStart === seen.Shift.timeStart &&
  now.Shift.timeEnd === seen.Shift.timeEnd;

/** The answers that the user has chosen and not sent yet, in the order of the taps. */
export const useChangedRequestMap = (requests: readonly OwnShiftRequest[]) => {
  /** The requests whose answer the user has changed, as they were at that moment. */
  const [chosen, setChosen] = useState<readonly OwnShiftRequest[]>([]);
  const current = new Map(requests.map(request => [request.id, request]));
  const changed = chosen.filter(request => isAsSeen(request, current.get(request.id)));
  const changedRequestMap = new Map(changed.map(request => [request.id, otherAnswer(request)]));

  const answerOf = ({id, availability}: OwnShiftRequest) => changedRequestMap.get(id) ?? availability;
  const toggleRequest = (request: OwnShiftRequest) =>
    setChosen(changedRequestMap.has(request.id) ? changed.filter(({id}) => id !== request.id) : [...changed, request]);
  /** Forgets the answers that were sent. Those that were chosen meanwhile stay. */
  const forget = (sent: readonly ShiftRequestAnswer[]) =>
    setChosen(held => held.filter(({id}) => !sent.some(answer => answer.id === id)));
  return {changedRequestMap, answerOf, toggleRequest, forget};
};
