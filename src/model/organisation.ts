import {entity} from '@/core/normalise';
import type {Currency, OvertimeCalculationMethod, PayrollScope} from './payroll';
import type {EngagementRewardRedemptionSetting} from './reward';
import type {AttendanceMethod} from './section';

/** The business that runs the shops, as its profile page shows it. */
export interface Organisation {
  id: string;
  name: string;
  photoURL?: string | null;
  description?: string | null;
  phoneNumber?: string | null;
  address?: string | null;
  website?: string | null;
  /** By user id. */
  members?: Readonly<Record<string, unknown>>;
}

/** The features that are switched on for the organisation, and how far its set-up has come. */
export interface OrganisationFlags {
  /** The organisation takes casual staff through Talvio, Rostiva's hiring product. */
  isTalvioClientOrg?: boolean;
  hasDownloadedApp?: boolean;
  /** Challenges, coins, rewards and appraisals. */
  engagementModuleEnabled?: boolean;
  /** The wall, where staff post messages and pictures. "Plumora" is what users know the engagement features by. */
  isPlumoraWallEnabled?: boolean;
  /** Nobody clocks in while another app fakes the phone's position. Android only. */
  isSpoofDetectionV2Enabled?: boolean;
  /** The service keeps leave balances in their newer form, one summary for each period. */
  isLeavePeriodSummaryReadEnabled?: boolean;
  specialTagsEnabled?: boolean;
  /** The schedule opens on the list of weeks, whatever view its manager has chosen. */
  shiftBasedWorkerEnabled?: boolean;
  /** A leave application may not take more days than are left. */
  negativeBalanceCheckEnabled?: boolean;
  /** Staff are asked after a shift how it was. */
  isFeedbackEnabled?: boolean;
  /** Counts only together with `payrollScope`. */
  claimsEnabled?: boolean;
  isCombinedBankFilesAndPayslipEnabled?: boolean;
  /** Chosen when the organisation was set up. It decides which guided tour people see. */
  initialAttendanceMethod?: AttendanceMethod;
  appTourCurrentStep?: number;
  appTourCompleted?: boolean;
  scheduledCicoAppTourCompleted?: boolean;
  /** The user who signed the business up. */
  bofuFormSubmitterId?: string;
  /** The user who published the organisation's first schedule. */
  firstSchedulingTrialPublisherId?: string;
}

/** The organisation's settings. */
export interface OrganisationDetail {
  id?: string;
  /** Such as "Asia/Singapore". The app shows every time in this zone, wherever the phone is. */
  timezone?: string;
  /** From how many minutes before a shift's start one can clock in. The other limits are minutes, too. */
  earlyClockInLimit?: number;
  /** An earlier clock-in is refused. */
  enablePreventEarlyClockIn?: boolean;
  lateClockInLimit?: number;
  earlyClockOutLimit?: number;
  /** With `isWorkMoreRequestEnabled`, whoever clocks out later than this sends a `WorkMoreRequest`. */
  lateClockOutLimit?: number;
  enableAutoClockOut?: boolean;
  /** Clock times close to the planned ones count as those. */
  enableRounding?: boolean;
  enableBreakRounding?: boolean;
  /** Timesheets show the times that count in place of the clocked ones. */
  shouldShowRoundedTimesheetTime?: boolean;
  /** The organisation places casual staff with others through Talvio. */
  isTalvioProvider?: boolean;
  /** Which country's payroll rules apply. Payroll is off without it. */
  payrollScope?: PayrollScope | null;
  /** A day or a time. Hours worked on that day or before it can't be changed any more. */
  hoursLockedBefore?: string | null;
  currency?: Currency;
  /** One of `Countries`. */
  country?: string;
  isAnonymousFeedbackAllowed?: boolean;
  isAfterShiftFeedbackCompulsory?: boolean;
  isWorkMoreRequestEnabled?: boolean;
  overtimeCalculationMethod?: OvertimeCalculationMethod;
  engagementRewardRedemptionSettings?: EngagementRewardRedemptionSetting;
  /** In months from the day when a person joined. */
  engagementRewardRedemptionProbationPeriod?: number;
  flags?: OrganisationFlags;
}

export const organisationDetailSchemaKey = 'OrganisationDetail';
export const organisationDetailSchema = entity(organisationDetailSchemaKey);
