import type {Dispatch} from '@/store/storeAccess';
import {continueCico, setCicoMetadata, setIsWaitingForCicoResponse, type ClockMetadata} from './actions';
import {trackCicoStep} from './cicoTracking';

/**
 * Adds the proof that a screen has found, and goes on with the clock action. The screen waits until the next one opens
 * or the service answers.
 */
export const handOverProof = (proof: ClockMetadata, step?: string) => (dispatch: Dispatch) => {
  dispatch(setIsWaitingForCicoResponse(true));
  dispatch(setCicoMetadata(proof));
  if (step) dispatch(trackCicoStep(step));
  dispatch(continueCico());
};
