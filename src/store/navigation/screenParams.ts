import type {NavigatorScreenParams} from '@react-navigation/native';
import type {DateKey} from '@/core/dates';
import type {EngagementChallenge} from '@/model/challenge';
import type {EngagementCoinHistory} from '@/model/coin';
import type {DayAvailability} from '@/model/dayAvailability';
import type {DayOff, DayTypesByDate} from '@/model/leave';
import type {WogiVirtualCard} from '@/model/redemption';
import type {EngagementReward, WogiProduct, WogiProductLine} from '@/model/reward';
import type {Answered} from '@/model/shiftField';
import type {User} from '@/model/user';
import type {EngagementUserFeedbackRating} from '@/model/userFeedback';
import type {Week, WeekStatus} from '@/model/week';
import type {CicoActionType} from '@/store/cico/cicoActionTypes';
import type {ShiftWithEntities} from '@/store/schedule/shifts/shiftSelectors';
import type {Networks} from '@/store/sections/networks';
import type {PickedContact} from '@/store/team/pickedContacts';
import type {AnswerKey} from './answers';
import type {
  AuthRoutes,
  DailyRoutes,
  EmployeeScheduleRoutes,
  EngageRoutes,
  ManagerTabRoutes,
  NoOrgRoutes,
  OnboardingRoutes,
  ProfileRoutes,
  ScheduleRoutes,
  WallRoutes,
  ScreenName,
  SharedRoutes,
  TimesheetRoutes,
} from './routes';

// The parameters of each screen. A screen that is not listed takes none. React Navigation keeps them in its state, so they
// are plain data: no functions and no moments.

/** For the screens that prove where the employee is while they clock in or out. */
interface ClockStep {
  cicoActionType: CicoActionType;
  sectionId: string;
}

interface ThanksForReward {
  /** The screen that opens after the thanks: the first one of the module unless given. */
  returnRouteOnRedemptionComplete?: typeof EngageRoutes.ENGAGE_REWARDS;
}

interface SignUp {
  signUpInfo: {firstName: string; lastName: string; email: string};
}

interface OfDay {
  dateKey: DateKey;
}

interface OfWeek {
  /** `start` is its Monday. */
  week: Pick<Week, 'start'>;
}

interface OfShiftSlot {
  shiftId: string;
  shiftSlotId: string;
  /** The status of the week that holds the shift. */
  status?: WeekStatus;
}

/** For the screens of `SharedRoutes`. */
interface SharedParams {
  ADD_DAY_OFF_APPLICATION: {/** Shown once the service has taken the application. */ doneText?: string} | undefined;
  APPROVE_WORK_MORE_REQUEST: {
    workMoreRequestId: string;
    /** ISO texts: the clock-out that was recorded, and the one that the employee asks for. */
    clockOutTime?: string;
    workMoreClockOutTime: string;
  };
  /** `contacts` are picked already. The answer is everybody who is picked in the end. */
  CONTACT_LIST: {contacts: readonly PickedContact[]; answerTo: AnswerKey<readonly PickedContact[]>};
  EDIT_DAY_OFF: {dayOff: DayOff};
  /** Without `answerTo` the days can only be looked at. */
  EDIT_LEAVE_DAYS: {days: DayTypesByDate; answerTo?: AnswerKey<DayTypesByDate>};
  MANAGE_CLOCK_REQUEST: {clockRequestId: string};
  MANAGE_LEAVE_APP: {applicationId: string};
  NOTIFICATIONS: undefined;
  /** `name` is that of the person whose timecard it is. */
  OVERRIDE: {name: string; shiftSlotId: string};
  SHIFTSLOT_DAYOFF_TAB: OfShiftSlot;
  USER_FEEDBACK:
    | {
        rating?: EngagementUserFeedbackRating;
        sectionId?: string;
        /** The clock-out that waits for the feedback. */
        cicoActionType?: CicoActionType;
      }
    | undefined;
  WEBVIEW: {uri: string; title?: string};
}

type OfSharedRoutes = {
  [Key in keyof SharedParams as (typeof SharedRoutes)[Key][number]]: SharedParams[Key];
};

export interface ScreenParams extends OfSharedRoutes {
  [AuthRoutes.CUSTOMER_SUPPORT]: {emailSubject?: string} | undefined;

  /** With `isSectionless` the user belongs to an organisation, but to no section of it. */
  [NoOrgRoutes.NO_ORG_AND_SECTION]: {isSectionless?: boolean} | undefined;

  [OnboardingRoutes.UPLOAD_PROFILE_PIC]: SignUp;
  [OnboardingRoutes.ADD_STAFF]: SignUp;
  [OnboardingRoutes.FINISH_SETUP]: SignUp;

  [DailyRoutes.GEOFENCE_CICO]: ClockStep;
  [DailyRoutes.GPS_CICO]: ClockStep;
  [DailyRoutes.QR_CICO]: ClockStep;
  [DailyRoutes.WIFI_CICO]: ClockStep;
  [DailyRoutes.PHOTO_CAPTURE]: ClockStep | undefined;
  [DailyRoutes.PHOTO_CONFIRM]: {photo: {path: string}};
  /** `shiftSlotId` is empty for a clock-in without a scheduled shift. */
  [DailyRoutes.SPOOF_DETECTION]: {sectionId?: string | null; shiftSlotId?: string | null};
  [DailyRoutes.CLOCKSUCCESS]: {cicoActionType?: CicoActionType; sectionId?: string; sectionName?: string};
  [DailyRoutes.BREAKSUCCESS]: {
    /** The break has begun, not ended. */
    isClockingIn?: boolean;
    /** In minutes; 0 where no break was planned. */
    breakDurationRemaining: number;
    breakTimeTaken: number;
  };
  [DailyRoutes.SHIFT_FIELD]: Answered;
  [DailyRoutes.EDIT_ATTENDANCE_REQUEST]: {shiftSlotId: string};

  [EngageRoutes.APPRAISALS_CYCLE_DETAILS]: {reviewCycleId: string};
  [EngageRoutes.CHALLENGE_DETAILS]: {challenge: EngagementChallenge};
  [EngageRoutes.COMPLETE_APPRAISALS]: {
    templateId: string;
    revieweeId: string;
    revieweeUserId: string;
    reviewCycleId: string;
  };
  [EngageRoutes.ENGAGEMENT_REDEMPTION]: ThanksForReward & {reward: EngagementReward};
  [EngageRoutes.REDEMPTION_DETAILS]: {redemptionApplicationId: string};
  [EngageRoutes.REWARD_DETAILS]: ThanksForReward & {item: EngagementReward};
  [EngageRoutes.RFR_REDEMPTION]: ThanksForReward & {reward: WogiProduct};
  [EngageRoutes.RFR_VOUCHER_DETAILS]: ThanksForReward & {
    product: WogiProduct;
    voucherUsage: WogiProductLine['cardUsage'];
  };
  [EngageRoutes.RFR_VOUCHER_LIST]: {productLine: WogiProductLine};
  [EngageRoutes.RFR_WOGI_VIRTUAL_CARD_DETAILS]: {virtualCard: WogiVirtualCard};
  [EngageRoutes.TRANSACTION_HISTORY_DETAIL]: {historyItem: EngagementCoinHistory};
  [EngageRoutes.VIEW_REVIEW]: {reviewCycleId: string; templateId: string; orgUserDetailId: string};

  [ProfileRoutes.ACKNOWLEDGEMENTS]: {announcementId: string};
  [ProfileRoutes.CHANGE_NUMBER_ENTER_CODE]: {oldNumber: string; newNumber: string};
  [ProfileRoutes.CLAIM_DETAILS]: {claimId: string};
  [ProfileRoutes.DISPLAY_DAY_OFF]: {dayOffId: string};
  [ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION]: {dayOffId: string};
  [ProfileRoutes.EDIT_DAY_OFF_APPLICATION]: {applicationId: string};
  [ProfileRoutes.EDIT_EMPLOYEE]: {user: User};
  [ProfileRoutes.SELECT_LANGUAGE]: {languageCode: string; answerTo: AnswerKey<string>};
  [ProfileRoutes.WIFI_SELECT]: {BSSIDsKeyedBySSID: Networks};

  [ScheduleRoutes.ADD_DAY_OFF]: OfDay;
  [ScheduleRoutes.ALERT_PICKER]: {shift: ShiftWithEntities};
  [ScheduleRoutes.ASSIGN_SUPPORT_STAFF]: OfDay;
  [ScheduleRoutes.CREATE_SHIFT_FORM]: {
    /** On whose days the shift takes place. */
    week?: Partial<Pick<Week, 'start'>>;
    dateKey?: DateKey;
    /** Who gets the shift; empty or missing for a shift with open slots. */
    userId?: string;
    isSupportStaff?: boolean;
  };
  [ScheduleRoutes.CREATE_SPLASH]: {week: Pick<Week, 'start'> & {cloneWeek?: Partial<Week>}};
  [ScheduleRoutes.DIRECT_ASSIGN_TAB]: OfDay & {userId: string};
  [ScheduleRoutes.EDIT_SHIFT_FORM]: {shift: ShiftWithEntities};
  [ScheduleRoutes.EVENTVIEW]: OfDay;
  /** `multiOutlet` asks for the schedule of all sections. */
  [ScheduleRoutes.PDF_VIEW]: {week: Pick<Week, 'id' | 'start'>; multiOutlet?: true};
  /** `start` is the Monday of the week. */
  [ScheduleRoutes.PUBLISH_SPLASH]: {start: DateKey};
  /** On `dateKey` an equal shift may stand for this one. */
  [ScheduleRoutes.SELECT_SUPPORT_STAFF]: OfDay & {shiftId: string; roleId: string};
  [ScheduleRoutes.SHIFTDETAIL]: {
    /** As it was when the screen was opened. */
    shift: ShiftWithEntities;
    status?: WeekStatus;
    /** The Monday of its week. */
    start: DateKey;
  };
  [ScheduleRoutes.SHIFTSLOT_DETAIL]: OfShiftSlot;
  [ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE]: OfWeek;
  [ScheduleRoutes.WEEKDETAIL]: OfWeek;

  [EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE]: {dateRange: readonly [first: DateKey, last: DateKey]};
  [EmployeeScheduleRoutes.EMPSCHED_STAFF_EDIT_AVAILABILITY]: {dayAvailability: DayAvailability};

  [WallRoutes.POST_DETAILS]: {postId: string};
  [WallRoutes.SELECT_SECTION]: {selectedSectionId: string | null; answerTo: AnswerKey<string>};

  [ManagerTabRoutes.DAILY]: NavigatorScreenParams<Pick<AllScreens, typeof DailyRoutes.MAIN>> | undefined;
  [ManagerTabRoutes.SCHEDULE]: NavigatorScreenParams<Pick<AllScreens, typeof ScheduleRoutes.WEEKDETAIL>> | undefined;
  [ManagerTabRoutes.TIMESHEET]: NavigatorScreenParams<Pick<AllScreens, typeof TimesheetRoutes.MAIN>> | undefined;
}

/** The parameters of every screen, in the form that React Navigation's types need. */
export type AllScreens = {[Name in ScreenName]: Name extends keyof ScreenParams ? ScreenParams[Name] : undefined};

/** The parameters that suit all screens of `Name`, which can be a union of names. */
type Fitting<Name extends ScreenName> = (Name extends ScreenName ? (params: AllScreens[Name]) => void : never) extends (
  params: infer Params extends object | undefined,
) => void
  ? Params
  : never;

/** The arguments that follow a screen's name where it is opened: its parameters, or nothing. */
export type ScreenArguments<Name extends ScreenName> =
  undefined extends Fitting<Name> ? [params?: Fitting<Name>] : [params: Fitting<Name>];

/** The screens that can be opened by their name alone. */
export type ScreenWithoutParams = {
  [Name in ScreenName]: undefined extends AllScreens[Name] ? Name : never;
}[ScreenName];
