import {createAsyncAction, createUpperCaseAsyncAction} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Entities} from '@/core/entitySlice';
import type {DayOff} from '@/model/leave';

export const listDayOffTypes = createUpperCaseAsyncAction<void, Entities>('LIST_DAY_OFF_TYPES');
/** Lists all changes to the leave balance of one employee. */
export const listOwnDayOffBalanceAuditItemsFamily = createUpperCaseAsyncAction<void, Entities>(
  'LIST_OWN_DAY_OFF_BALANCE_AUDIT_ITEMS',
);
export const fetchDayOffAdjustmentBalance = createAsyncAction<void, Entities>('Fetch Day Off Adjustment Balance');
export const fetchDayOffAdjustmentGroup = createAsyncAction<void, Entities>('Fetch Day Off Adjustment Group');

/** Chooses applications: those that lie within a range, or all that are pending. */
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
export const createDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('CREATE_DAYOFFAPPLICATION');
export const updateDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('UPDATE_DAYOFFAPPLICATION');
/** The success carries the id of the deleted application. */
export const deleteDayOffApplicationFamily = createUpperCaseAsyncAction<void, string>('DELETE_DAYOFFAPPLICATION');
export const fetchApprovableDayOffApplication = createAsyncAction<
  ApplicationFilter,
  Entities,
  unknown,
  ApplicationFilter
>('Fetch Approvable Day Off Application');
export const approveDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('APPROVE_DAYOFFAPPLICATION');
export const rejectDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('REJECT_DAYOFFAPPLICATION');

/**
 * The fields of a leave day that a manager sets. The last two answer the question that a clash with shifts has raised.
 */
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
/** The request carries an id, the success the whole deleted record. */
export const deleteDayOffFamily = createUpperCaseAsyncAction<string, DayOff>('DELETE_DAYOFF');
