import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction} from '../../core/asyncAction';
import type {Entities} from '../../core/entitySlice';
import type {CicoActionType} from './actionTypes';

/** The reply to a clock event, with the action that it answers. */
export type ClockReply = Entities & {readonly cicoActionType: string & Entities[string]};

export interface CicoTarget {
  sectionId?: string;
  shiftSlotId?: string;
  shiftRecordId?: string;
  clockRequestId?: string;
  cicoActionType: CicoActionType;
}
export interface ClockFailure {
  message: string;
  statusCode?: number;
  cicoActionType: CicoActionType;
  errorDetailCode?: string;
}

export const prepareCicoState = createAction<CicoTarget>('Prepare Cico State');
export const clockInClockOut = createAsyncAction<Record<string, unknown>, ClockReply, ClockFailure>(
  'Clock In Clock Out',
);
export const breakInBreakOut = createAsyncAction<Record<string, unknown>, ClockReply, ClockFailure>(
  'Break In Break Out',
);
export const resetClockCreated = createAction('RESET_CLOCK_CREATED');
