import type {Dispatch} from '@/store/storeAccess';
import {continueCico, setCicoMetadata, setIsWaitingForCicoResponse, type ClockMetadata} from './actions';
import {trackCicoStep} from './tracking';

/** Carries the clock action on with what a screen has found. It waits until another one opens or the service answers. */
export const handOverProof = (proof: ClockMetadata, step?: string) => (dispatch: Dispatch) => {
  dispatch(setIsWaitingForCicoResponse(true));
  dispatch(setCicoMetadata(proof));
  if (step) dispatch(trackCicoStep(step));
  dispatch(continueCico());
};
