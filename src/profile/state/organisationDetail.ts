/*
 * Keeps the settings of the current organisation in `data` and those that arrive with the user's
 * shift slots in `list`. Three async actions share one pattern: a request sets `isUpdating`, a
 * success puts its reply in `data`, and a failure only clears the flag. Received slots touch
 * `list` alone. For other actions the same state object is returned, so subscribers see no change.
 */
import type {Action} from 'redux';
import {receivedRecords, type ReceivedAction, type Records} from '../../core/entitySlice';
import type {
  AttendanceMethod,
  Currency,
  EngagementRewardRedemptionSetting,
  OvertimeCalculationMethod,
  PayrollScope,
} from '../../store/enums';
import {organisationDetailSchemaKey} from '../../store/schemas';
import {fetchClockableShiftSlot} from '../../store/shiftSlotActions';
import {changeOrgDetails, showOrgDetails, updateChecklist} from './actions';

/** What is switched on, and how far the organisation's set-up has come. */
export interface OrganisationFlags {
  /**
   * A flag that the reply leaves out is undefined, not false. A plain truth test treats both as
   * off, while a comparison with `false` tells them apart.
   */
  isTalvioClientOrg?: boolean;
  hasDownloadedApp?: boolean;
  engagementModuleEnabled?: boolean;
  isPlumoraWallEnabled?: boolean;
  isSpoofDetectionV2Enabled?: boolean;
  isLeavePeriodSummaryReadEnabled?: boolean;
  specialTagsEnabled?: boolean;
  shiftBasedWorkerEnabled?: boolean;
  negativeBalanceCheckEnabled?: boolean;
  isFeedbackEnabled?: boolean;
  claimsEnabled?: boolean;
  isCombinedBankFilesAndPayslipEnabled?: boolean;
  initialAttendanceMethod?: AttendanceMethod;
  appTourCurrentStep?: number;
  appTourCompleted?: boolean;
  scheduledCicoAppTourCompleted?: boolean;
  /** Who signed the business up. */
  bofuFormSubmitterId?: string;
  /** Who published the organisation's first schedule. */
  firstSchedulingTrialPublisherId?: string;
}

/** The organisation's settings; limits are in minutes. */
export interface OrganisationDetail {
  id?: string;
  timezone?: string;
  earlyClockInLimit?: number;
  enablePreventEarlyClockIn?: boolean;
  lateClockInLimit?: number;
  earlyClockOutLimit?: number;
  lateClockOutLimit?: number;
  enableAutoClockOut?: boolean;
  enableRounding?: boolean;
  enableBreakRounding?: boolean;
  shouldShowRoundedTimesheetTime?: boolean;
  isTalvioProvider?: boolean;
  payrollScope?: PayrollScope | null;
  /** Hours on or before this day can't be changed any more. */
  hoursLockedBefore?: string | null;
  currency?: Currency;
  country?: string;
  isAnonymousFeedbackAllowed?: boolean;
  isAfterShiftFeedbackCompulsory?: boolean;
  isWorkMoreRequestEnabled?: boolean;
  overtimeCalculationMethod?: OvertimeCalculationMethod;
  engagementRewardRedemptionSettings?: EngagementRewardRedemptionSetting;
  /** In months. */
  engagementRewardRedemptionProbationPeriod?: number;
  flags?: OrganisationFlags;
}

interface OrganisationDetailState {
  readonly isUpdating: boolean;
  readonly data: OrganisationDetail;
  /** The organisations of the user's own slots, which may be others than the current one. */
  readonly list: Records<OrganisationDetail>;
}

/**
 * This timezone serves until the first successful reply, which takes the place of `data` as a
 * whole and isn't merged with it.
 */
const initialState: OrganisationDetailState = {isUpdating: false, data: {timezone: 'Asia/Singapore'}, list: {}};

export const organisationDetail = (state = initialState, action: Action): OrganisationDetailState => {
  // Each `match` also narrows the action's type, which makes `payload` readable below. An action
  // belongs to at most one of these sets, so the first match settles the result and returns from
  // inside the loop.
  for (const {request, success, failure} of [showOrgDetails, updateChecklist, changeOrgDetails]) {
    if (request.match(action)) return {...state, isUpdating: true};
    // The payload must be a complete `OrganisationDetail` for all three actions: one that held
    // just the changed fields would wipe the others.
    if (success.match(action)) return {...state, isUpdating: false, data: action.payload};
    // `data` stays as it was, so a failed change leaves the last known settings in place.
    if (failure.match(action)) return {...state, isUpdating: false};
  }
  if (fetchClockableShiftSlot.success.match(action)) {
    const received = receivedRecords<OrganisationDetail>(action as ReceivedAction, organisationDetailSchemaKey);
    // Received records win over stored ones with the same key, and the others stay: with `a` and
    // `b` stored and `a` and `c` received, the list holds the new `a`, the old `b` and `c`. A
    // record is replaced whole, not field by field.
    return {...state, list: {...state.list, ...received}};
  }
  return state;
};
