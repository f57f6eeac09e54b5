import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch} from '../../app/store';
import {callService} from '../../core/callService';
import {entitySlice} from '../../core/entitySlice';
import type {
  DayOffBalanceAuditItemType,
  EntitlementPeriod,
  LeaveAllocationMethod,
  LeaveApplicationEligibility,
  LeavePeriodSummaryAuditItemType,
  RolloverMethod,
} from '../../store/enums';
import {
  dayOffAdjustmentBalanceSchemaKey,
  dayOffAdjustmentGroupSchemaKey,
  dayOffBalanceAuditItemsSchemaKey,
  dayOffTypesSchemaKey,
  leavePeriodSummaryAuditItemsSchemaKey,
} from '../../store/schemas';
import {dayOffTypes as endpoints} from '../endpoints/dayOffTypes';
import * as actions from './actions';

export interface DayOffType {
  id: string;
  name: string;
  /** The few letters that stand over the picture of who is away. */
  shortForm: string;
  entitlementPeriod?: EntitlementPeriod;
  leaveAllocationMethod?: LeaveAllocationMethod;
  leaveApplicationEligibility?: LeaveApplicationEligibility;
  rolloverMethod?: RolloverMethod;
}
/** Days in lieu that were granted one by one. */
export interface DayOffAdjustmentBalance {
  id: string;
  availableBalance: number;
  usedBalance: number;
  reason?: string | null;
  startAt?: string;
  expireAt?: string | null;
  adjustmentGroupId: string;
}
export interface DayOffAdjustmentGroup {
  id: string;
  reason?: string | null;
}
export interface DayOffBalanceAuditItem {
  id: string;
  type: DayOffBalanceAuditItemType;
  dayOffAdjustmentBalanceId?: string | null;
}
export interface LeavePeriodSummaryAuditItem {
  id: string;
  type: LeavePeriodSummaryAuditItemType;
}

const bringAdjustments = [
  actions.fetchDayOffApplicationFamily.success,
  actions.fetchApprovableDayOffApplication.success,
  actions.listOwnDayOffBalanceAuditItems.success,
];

export const dayOffTypes = entitySlice<DayOffType>(dayOffTypesSchemaKey, {replace: [actions.listDayOffTypes.success]});
export const dayOffAdjustmentBalances = entitySlice<DayOffAdjustmentBalance>(dayOffAdjustmentBalanceSchemaKey, {
  merge: [...bringAdjustments, actions.fetchDayOffAdjustmentBalance.success],
});
export const dayOffAdjustmentGroups = entitySlice<DayOffAdjustmentGroup>(dayOffAdjustmentGroupSchemaKey, {
  merge: [...bringAdjustments, actions.fetchDayOffAdjustmentGroup.success],
});
// These hold the trail of the employee that was asked for last.
export const dayOffBalanceAuditItems = entitySlice<DayOffBalanceAuditItem>(dayOffBalanceAuditItemsSchemaKey, {
  replace: [actions.listOwnDayOffBalanceAuditItems.success],
});
export const leavePeriodSummaryAuditItems = entitySlice<LeavePeriodSummaryAuditItem>(
  leavePeriodSummaryAuditItemsSchemaKey,
  {replace: [actions.listOwnDayOffBalanceAuditItems.success]},
);

export const sltDayOffAdjustmentBalancesList = ({entities}: RootState) => entities.dayOffAdjustmentBalances.list;
export const sltDayOffAdjustmentGroupsList = ({entities}: RootState) => entities.dayOffAdjustmentGroups.list;
/** Null for a leave that uses no granted days. */
export const sltDayOffAdjustmentGroupByBalanceId = createSelector(
  [
    sltDayOffAdjustmentBalancesList,
    sltDayOffAdjustmentGroupsList,
    (_state: RootState, {dayOffAdjustmentBalanceId}: {dayOffAdjustmentBalanceId: string}) => dayOffAdjustmentBalanceId,
  ],
  (balances, groups, id) => groups[balances[id]?.adjustmentGroupId ?? ''] ?? null,
);

export const fetchDayOffTypes = () => (dispatch: Dispatch) =>
  callService(dispatch, actions.listDayOffTypes, endpoints.list);
