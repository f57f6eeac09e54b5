import {entity} from '@/core/normalise';
import type {Currency, OvertimeCalculationMethod, PayrollScope} from './payroll';
import type {EngagementRewardRedemptionSetting} from './reward';
import type {AttendanceMethod} from './section';

export interface Organisation {
  id: string;
  name: string;
  photoURL?: string | null;
  description?: string | null;
  phoneNumber?: string | null;
  address?: string | null;
  website?: string | null;
  members?: Readonly<Record<string, unknown>>;
}

/** What is switched on, and how far the organisation's set-up has come. */
export interface OrganisationFlags {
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

export const organisationDetailSchemaKey = 'OrganisationDetail';
export const organisationDetailSchema = entity(organisationDetailSchemaKey);
