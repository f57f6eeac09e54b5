import {useMemo} from 'react';
import {useDispatch} from 'react-redux';
import type {Dispatch, GetState} from '../../app/store';
import {useTypedSelector} from '../../core/storeAccess';
import {sltSectionById} from '../../profile/state/selectors';
import {continueCico, prepareCicoState} from './actions';
import type {CicoActionType} from './actionTypes';
import {sltCicoIsSubmitting, sltCicoMetadata, sltCicoSectionId} from './cico';

/** Starts a clock action, unless the answer to another one is still awaited. From here the clock flow carries it on. */
export const setupCicoState =
  (cicoActionType: CicoActionType, sectionId?: string, shiftSlotId = '', clockRequestId = '', shiftRecordId = '') =>
  (dispatch: Dispatch, getState: GetState) => {
    if (sltCicoIsSubmitting(getState())) return;
    dispatch(prepareCicoState({cicoActionType, sectionId, shiftSlotId, clockRequestId, shiftRecordId}));
  };

/** The way into the clock flow for screens: `setupCicoState` starts it, `next` carries it on once a proof is stored. */
export const useCico = () => {
  const dispatch = useDispatch<Dispatch>();
  const sectionId = useTypedSelector(sltCicoSectionId) ?? '';
  const section = useTypedSelector(state => sltSectionById(state, {sectionId}));
  const metadata = useTypedSelector(sltCicoMetadata);
  const operations = useMemo(
    () => ({
      setupCicoState: (...target: Parameters<typeof setupCicoState>) => dispatch(setupCicoState(...target)),
      next: () => void dispatch(continueCico()),
    }),
    [dispatch],
  );
  return {section, metadata, ...operations};
};
