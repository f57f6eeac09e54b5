import {createAsyncAction, createUpperCaseAsyncAction} from '../../core/asyncAction';
import type {Entities} from '../../core/entitySlice';

export const listDayOffTypes = createUpperCaseAsyncAction<void, Entities>('LIST_DAY_OFF_TYPES');
/** The audit trail of one employee's leave balance. */
export const listOwnDayOffBalanceAuditItems = createUpperCaseAsyncAction<void, Entities>(
  'LIST_OWN_DAY_OFF_BALANCE_AUDIT_ITEMS',
);
export const fetchDayOffAdjustmentBalance = createAsyncAction<void, Entities>('Fetch Day Off Adjustment Balance');
export const fetchDayOffAdjustmentGroup = createAsyncAction<void, Entities>('Fetch Day Off Adjustment Group');

export const fetchDayOffApplicationFamily = createUpperCaseAsyncAction<void, Entities>('FETCH_DAYOFFAPPLICATION');
export const fetchApprovableDayOffApplication = createAsyncAction<string, Entities>(
  'Fetch Approvable Day Off Application',
);
