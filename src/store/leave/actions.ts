import {createAsyncAction, createUpperCaseAsyncAction} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Entities} from '@/core/entitySlice';
import type {DayOff, DayOffApplication} from '@/model/leave';

export const listDayOffTypes = createUpperCaseAsyncAction<void, Entities>('LIST_DAY_OFF_TYPES');
/** The audit trail of one employee's leave balance. */
export const listOwnDayOffBalanceAuditItemsFamily = createUpperCaseAsyncAction<void, Entities>(
  'LIST_OWN_DAY_OFF_BALANCE_AUDIT_ITEMS',
);
export const fetchDayOffAdjustmentBalance = createAsyncAction<void, Entities>('Fetch Day Off Adjustment Balance');
export const fetchDayOffAdjustmentGroup = createAsyncAction<void, Entities>('Fetch Day Off Adjustment Group');

/** Which applications are asked for: those that lie in a range, or all that are pending. */
export interface ApplicationFilter {
  userId?: string;
  start?: DateKey;
  end?: DateKey;
  pending?: boolean;
  /** Only those that wait for the signed-in user. */
  isCurrentApprover?: boolean;
}
export const fetchDayOffApplicationFamily = createUpperCaseAsyncAction<
  ApplicationFilter,
  Entities,
  unknown,
  ApplicationFilter
>('FETCH_DAYOFFAPPLICATION');
/** By what an application is known again whose answer was lost. */
export type SentApplication = Pick<DayOffApplication, 'typeId' | 'startDate' | 'endDate'>;
export const createDayOffApplicationFamily = createUpperCaseAsyncAction<SentApplication, Entities>(
  'CREATE_DAYOFFAPPLICATION',
);
export const updateDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('UPDATE_DAYOFFAPPLICATION');
/** The success carries the id of the application that is gone. */
export const deleteDayOffApplicationFamily = createUpperCaseAsyncAction<void, string>('DELETE_DAYOFFAPPLICATION');
export const fetchApprovableDayOffApplication = createAsyncAction<
  ApplicationFilter,
  Entities,
  unknown,
  ApplicationFilter
>('Fetch Approvable Day Off Application');
export const approveDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('APPROVE_DAYOFFAPPLICATION');
export const rejectDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('REJECT_DAYOFFAPPLICATION');

/** What a manager sets on a leave day; `ignoreClashingShiftSlots` goes with the second try after a clash. */
export type DayOffFields = Pick<DayOff, 'typeId' | 'dayType' | 'reason' | 'hours' | 'date'> & {
  dayOffAdjustmentBalanceId: string | null;
  ignoreClashingShiftSlots?: boolean;
  unassignClashingShiftSlots?: boolean;
};
export interface AskedDayOffs {
  from: DateKey;
  to: DateKey;
  userIds?: readonly string[];
}
export const fetchDayOff = createUpperCaseAsyncAction<AskedDayOffs, Entities, unknown, AskedDayOffs>('FETCH_DAYOFF');
export const createDayOff = createUpperCaseAsyncAction<DayOffFields & {userId: string}, Entities>('CREATE_DAYOFF');
export const updateDayOffFamily = createUpperCaseAsyncAction<DayOffFields & {id: string}, Entities>('UPDATE_DAYOFF');
/** Asked for by id; the success carries the record that is gone. */
export const deleteDayOffFamily = createUpperCaseAsyncAction<string, DayOff>('DELETE_DAYOFF');
