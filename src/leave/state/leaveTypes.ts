import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch} from '../../app/store';
import {callService} from '../../core/callService';
import type {DateKey} from '../../core/dates';
import {entitySlice} from '../../core/entitySlice';
import type {
  DayOffBalanceAuditItemType,
  DayType,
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
  /** The most days that go over into the next period. */
  rolloverLimit?: number | null;
  /** For how many months of a period the days of the last one stay usable. */
  rolloverExpiry?: number | null;
  /** Days a period by years of service, in ascending order; null for no limit. */
  entitlement?: readonly {startRange: number; days: number}[] | null;
  isAttachmentRequired?: boolean;
  /** False when staff must apply for it themselves. */
  isAssignable?: boolean;
  /** A day of it counts as worked. */
  isWorkingDay?: boolean;
  /** In months. */
  probationPeriod?: number | null;
  useStaffDefaultLeaveHour?: boolean;
  archivedAt?: string | null;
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
interface AuditItem<RecordType> {
  id: string;
  recordType: RecordType;
  /** Whose balance changed. */
  userId: string;
  /** Who changed it: a person's id, or the product's name. */
  createdBy: string;
  createdAt: string;
  dayOffTypeId: string;
  updatedResignDate?: string | null;
  DayOff?: {dayType?: DayType} | null;
}
interface BalanceBreakdown {
  rollover?: number | null;
  entitlement?: number | null;
}
export interface DayOffBalanceAuditItem extends AuditItem<DayOffBalanceAuditItemType> {
  dayOffAdjustmentBalanceId?: string | null;
  /** For a day in lieu that was granted by itself: the leave and the event that it was granted for. */
  triggerDayOffTypeId?: string | null;
  eventId?: string | null;
  start?: DateKey | null;
  end?: DateKey | null;
  valueBefore?: number | null;
  valueAfter?: number | null;
  valueBeforeBreakdown?: BalanceBreakdown | null;
  valueAfterBreakdown?: BalanceBreakdown | null;
}
export interface LeavePeriodSummaryAuditItem extends AuditItem<LeavePeriodSummaryAuditItemType> {
  leavePeriodSummaryId: string;
  dayOffStart?: DateKey | null;
  dayOffEnd?: DateKey | null;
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

const sltDayOffAdjustmentBalancesList = ({entities}: RootState) => entities.dayOffAdjustmentBalances.list;
const sltDayOffAdjustmentGroupsList = ({entities}: RootState) => entities.dayOffAdjustmentGroups.list;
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

export const sltDayOffTypes = ({entities}: RootState) => entities.dayOffTypes.list;
export const sltDayOffTypeFromId = (state: RootState, {typeId}: {typeId: string}) => sltDayOffTypes(state)[typeId];

/** Every change to the balances, the newest first. */
export const sltLeaveAuditItemsForDisplay = createSelector(
  [
    ({entities}: RootState) => entities.dayOffBalanceAuditItems.list,
    ({entities}: RootState) => entities.leavePeriodSummaryAuditItems.list,
  ],
  (balanceItems, periodItems) =>
    [...Object.values(balanceItems), ...Object.values(periodItems)].sort((a, b) =>
      b.createdAt.localeCompare(a.createdAt),
    ),
);
