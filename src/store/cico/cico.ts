import {createReducer, isAnyOf} from '@reduxjs/toolkit';
import * as actions from './actions';
import {getBreakInOrBreakOutResult, type CicoActionType} from './cicoActionTypes';

const {breakInBreakOut, clockInClockOut, demoClockIn} = actions;

/** The one clock action that is under way in the app, from the tap on its button to the answer of the service. */
export interface CicoState {
  readonly sectionId: string | null;
  readonly shiftSlotId: string | null;
  readonly shiftRecordId: string | null;
  readonly clockRequestId: string | null;
  readonly metadata: actions.ClockMetadata;
  readonly actionType: CicoActionType | null;
  /** True while a request is on its way. Nothing else is sent until it is answered. */
  readonly isSubmitting: boolean;
  readonly error: string;
  readonly errorDetailCode: string;
  readonly breakMinRemaining: number;
  readonly breakMinTaken: number;
  readonly isStartingBreak?: boolean;
  /** Belongs to the slot `shiftSlotId`, and is kept until a clock action succeeds. */
  readonly workMoreRequestReason: string | null;
  /** True while the screen that has handed over a proof waits for the result. */
  readonly isWaitingForCicoResponse: boolean;
  readonly shouldCreateAutoWorkMoreClockRecord: boolean;
  /** A moment, in milliseconds since 1970. */
  readonly timeToSubmitPhoto: number | null;
}

const initialState: CicoState = {
  sectionId: null,
  shiftSlotId: null,
  shiftRecordId: null,
  clockRequestId: null,
  metadata: {},
  actionType: null,
  isSubmitting: false,
  error: '',
  errorDetailCode: '',
  breakMinRemaining: 0,
  breakMinTaken: 0,
  isStartingBreak: undefined,
  workMoreRequestReason: null,
  isWaitingForCicoResponse: false,
  shouldCreateAutoWorkMoreClockRecord: false,
  timeToSubmitPhoto: null,
};
const noError = {error: '', errorDetailCode: ''};
const answered = {isSubmitting: false, isWaitingForCicoResponse: false, shouldCreateAutoWorkMoreClockRecord: false};

const fieldSetters = {
  sectionId: actions.setCicoSectionId,
  shiftSlotId: actions.setCicoShiftSlotId,
  shiftRecordId: actions.setCicoShiftRecordId,
  clockRequestId: actions.setCicoClockRequestId,
  actionType: actions.setCicoActionType,
  isStartingBreak: actions.setIsStartingBreak,
  breakMinRemaining: actions.setBreakRemainingInMins,
  breakMinTaken: actions.setBreakTimeTakenInMins,
  workMoreRequestReason: actions.setWorkMoreRequestReason,
  isSubmitting: actions.setIsSubmitting,
  isWaitingForCicoResponse: actions.setIsWaitingForCicoResponse,
  shouldCreateAutoWorkMoreClockRecord: actions.setShouldCreateAutoWorkMoreClockRecord,
  timeToSubmitPhoto: actions.setTimeToSubmitPhoto,
};

export const cico = createReducer(initialState, builder => {
  for (const [field, setter] of Object.entries(fieldSetters)) {
    builder.addCase(setter.type, (state, {payload}: {type: string; payload?: unknown}) => ({
      ...state,
      [field]: payload,
    }));
  }
  builder
    .addCase(actions.setCicoMetadata, (state, {payload}) => ({...state, metadata: {...state.metadata, ...payload}}))
    .addCase(actions.clearCicoMetadata, state => ({...state, metadata: {}}))
    .addCase(actions.clearCicoError, state => ({...state, ...noError}))
    .addCase(actions.clearCicoState, ({workMoreRequestReason, shiftSlotId}) =>
      workMoreRequestReason ? {...initialState, workMoreRequestReason, shiftSlotId} : initialState,
    )
    .addCase(actions.prepareCicoState, (state, {payload: {cicoActionType, ...target}}) => ({
      ...state,
      ...noError,
      ...target,
      metadata: {},
      actionType: cicoActionType,
      workMoreRequestReason: target.shiftSlotId === state.shiftSlotId ? state.workMoreRequestReason : null,
    }))
    .addCase(breakInBreakOut.success, (state, {payload: {cicoActionType}}) => ({
      ...state,
      isSubmitting: false,
      isStartingBreak: getBreakInOrBreakOutResult(cicoActionType, true, false, undefined),
    }))
    .addMatcher(isAnyOf(clockInClockOut.request, breakInBreakOut.request, demoClockIn.request), state => ({
      ...state,
      isSubmitting: true,
    }))
    .addMatcher(isAnyOf(clockInClockOut.success, demoClockIn.success), state => ({
      ...state,
      ...answered,
      workMoreRequestReason: null,
    }))
    .addMatcher(
      isAnyOf(clockInClockOut.failure, breakInBreakOut.failure),
      (state, {payload: {message, errorDetailCode = ''}}) => ({
        ...state,
        ...answered,
        error: message,
        errorDetailCode,
      }),
    );
});
