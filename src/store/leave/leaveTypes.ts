import {entitySlice} from '@/core/entitySlice';
import {
  dayOffBalanceAuditItemsSchemaKey,
  leavePeriodSummaryAuditItemsSchemaKey,
  type DayOffBalanceAuditItem,
  type LeavePeriodSummaryAuditItem,
} from '@/model/leaveAudit';
import {
  dayOffAdjustmentBalanceSchemaKey,
  dayOffAdjustmentGroupSchemaKey,
  type DayOffAdjustmentBalance,
  type DayOffAdjustmentGroup,
} from '@/model/leaveBalance';
import {dayOffTypesSchemaKey, type DayOffType} from '@/model/leaveType';
import * as actions from './actions';

const bringAdjustments = [
  actions.fetchDayOffApplicationFamily.success,
  actions.fetchApprovableDayOffApplication.success,
  actions.listOwnDayOffBalanceAuditItemsFamily.success,
];

export const dayOffTypes = entitySlice<DayOffType>(dayOffTypesSchemaKey, {replace: [actions.listDayOffTypes.success]});
export const dayOffAdjustmentBalances = entitySlice<DayOffAdjustmentBalance>(dayOffAdjustmentBalanceSchemaKey, {
  merge: [...bringAdjustments, actions.fetchDayOffAdjustmentBalance.success],
});
export const dayOffAdjustmentGroups = entitySlice<DayOffAdjustmentGroup>(dayOffAdjustmentGroupSchemaKey, {
  merge: [...bringAdjustments, actions.fetchDayOffAdjustmentGroup.success],
});
// These two hold the balance changes of the employee who was looked at last.
export const dayOffBalanceAuditItems = entitySlice<DayOffBalanceAuditItem>(dayOffBalanceAuditItemsSchemaKey, {
  replace: [actions.listOwnDayOffBalanceAuditItemsFamily.success],
});
export const leavePeriodSummaryAuditItems = entitySlice<LeavePeriodSummaryAuditItem>(
  leavePeriodSummaryAuditItemsSchemaKey,
  {replace: [actions.listOwnDayOffBalanceAuditItemsFamily.success]},
);
