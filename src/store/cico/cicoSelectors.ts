import type {RootState} from '@/store/rootReducer';
import type {CicoState} from './cico';

export const sltCicoState = (state: RootState) => state.cico;
const field =
  <Field extends keyof CicoState>(name: Field) =>
  (state: RootState) =>
    sltCicoState(state)[name];

export const sltCicoSectionId = field('sectionId');
export const sltCicoShiftSlotId = field('shiftSlotId');
/** @public */ export const sltCicoClockRequestId = field('clockRequestId');
/** @public */ export const sltCicoShiftRecordId = field('shiftRecordId');
/** @public */ export const sltIsStartingBreak = field('isStartingBreak');
/** @public */ export const sltBreakMinRemaining = field('breakMinRemaining');
/** @public */ export const sltBreakMinTaken = field('breakMinTaken');
export const sltCicoMetadata = field('metadata');
export const sltCicoActionType = field('actionType');
export const sltCicoIsSubmitting = field('isSubmitting');
export const sltCicoError = field('error');
/** @public */ export const sltCicoErrorDetailCode = field('errorDetailCode');
/** @public */ export const sltWorkMoreRequestReason = field('workMoreRequestReason');
export const sltIsWaitingForCicoResponse = field('isWaitingForCicoResponse');
/** @public */ export const sltShouldCreateAutoWorkMoreClockRecord = field('shouldCreateAutoWorkMoreClockRecord');
export const sltTimeToSubmitPhoto = field('timeToSubmitPhoto');
