import type {ComponentType} from 'react';
import {CustomerSupport} from '@/auth/screens/CustomerSupport';
import {EmailLinkLogin} from '@/auth/screens/EmailLinkLogin';
import {EmailLinkVerification} from '@/auth/screens/EmailLinkVerification';
import {EnterEmail} from '@/auth/screens/EnterEmail';
import {EnterNumber} from '@/auth/screens/EnterNumber';
import {SignInLoader} from '@/auth/screens/SignInLoader';
import {SplashScreen} from '@/auth/screens/SplashScreen';
import {Capture} from '@/cico/proofs/screens/Capture';
import {CicoGeofenceScreen} from '@/cico/proofs/screens/CicoGeofenceScreen';
import {CicoGps} from '@/cico/proofs/screens/CicoGps';
import {CicoQR} from '@/cico/proofs/screens/CicoQR';
import {CicoWifi} from '@/cico/proofs/screens/CicoWifi';
import {Confirm} from '@/cico/proofs/screens/Confirm';
import {SpoofDetectionScreen} from '@/cico/proofs/screens/SpoofDetectionScreen';
import {Timeout} from '@/cico/proofs/screens/Timeout';
import {CicoBreakSuccess} from '@/cico/screens/CicoBreakSuccess';
import {ClockSuccess} from '@/cico/screens/ClockSuccess';
import {ShiftFieldsContainer} from '@/cico/screens/ShiftFieldsContainer';
import {AddClaim} from '@/claims/screens/AddClaim';
import {ClaimDetails} from '@/claims/screens/ClaimDetails';
import {MyClaims} from '@/claims/screens/MyClaims';
import {MyPayslip} from '@/claims/screens/MyPayslip';
import type {HeaderLook} from '@/common/header/StackHeader';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {PrivacyPolicyFull, TermsOfServicesFull} from '@/common/support/legalPages';
import {WebViewScreen} from '@/common/support/WebViewScreen';
import {DailyHeader} from '@/daily/components/DailyHeader';
import {Daily} from '@/daily/screens/Daily';
import {EditAttendanceRequestPage} from '@/daily/screens/EditAttendanceRequestPage';
import {AppraisalReviewCycleDetails} from '@/engagement/appraisals/screens/AppraisalReviewCycleDetails';
import {Appraisals} from '@/engagement/appraisals/screens/Appraisals';
import {CompleteAppraisalContainer} from '@/engagement/appraisals/screens/CompleteAppraisalContainer';
import {ViewReview} from '@/engagement/appraisals/screens/ViewReview';
import {ChallengeDetails} from '@/engagement/challenges/screens/ChallengeDetails';
import {Challenges} from '@/engagement/challenges/screens/Challenges';
import {CoinTransactionHistory} from '@/engagement/rewards/screens/CoinTransactionHistory';
import {CoinTransactionHistoryDetail} from '@/engagement/rewards/screens/CoinTransactionHistoryDetail';
import {EngagementRedemption} from '@/engagement/rewards/screens/EngagementRedemption';
import {MyRewards} from '@/engagement/rewards/screens/MyRewards';
import {RedemptionDetails} from '@/engagement/rewards/screens/RedemptionDetails';
import {RewardDetails} from '@/engagement/rewards/screens/RewardDetails';
import {Rewards} from '@/engagement/rewards/screens/Rewards';
import {RfrRedemption} from '@/engagement/rewards/screens/RfrRedemption';
import {RFRVoucher} from '@/engagement/rewards/screens/RFRVoucher';
import {RFRVoucherList} from '@/engagement/rewards/screens/RFRVoucherList';
import {RFRWogiVirtualCardDetails} from '@/engagement/rewards/screens/RFRWogiVirtualCardDetails';
import {EngagementHome} from '@/engagement/screens/EngagementHome';
import {EngagementUserFeedbackForm} from '@/engagement/screens/EngagementUserFeedbackForm';
import {AddDayOffApplicationContainer} from '@/leave/screens/AddDayOffApplication';
import {ApplicationDayTypeBreakdown} from '@/leave/screens/ApplicationDayTypeBreakdown';
import {DisplayDayOff} from '@/leave/screens/DisplayDayOff';
import {DisplayDayOffApplicationContainer} from '@/leave/screens/DisplayDayOffApplication';
import {EditDayOff} from '@/leave/screens/EditDayOff';
import {EditDayOffApplicationContainer} from '@/leave/screens/EditDayOffApplication';
import {ManageLeaveApp} from '@/leave/screens/ManageLeaveApp';
import {MyLeaves} from '@/leave/screens/MyLeaves';
import {AttendanceMethodPicker} from '@/onboarding/attendance/screens/AttendanceMethodPicker';
import {DailyShiftPicker} from '@/onboarding/attendance/screens/DailyShiftPicker';
import {FinishSetup} from '@/onboarding/screens/FinishSetup';
import {JoinOrgRequestRejected} from '@/onboarding/screens/JoinOrgRequestRejected';
import {JoinOrgRequestSent} from '@/onboarding/screens/JoinOrgRequestSent';
import {NameInput} from '@/onboarding/screens/NameInput';
import {NewOrganisationComponent} from '@/onboarding/screens/NewOrganisationComponent';
import {NoOrgBase} from '@/onboarding/screens/NoOrgBase';
import {NorOrgAndSectionLockoutScreen} from '@/onboarding/screens/NorOrgAndSectionLockoutScreen';
import {OnboardingAddStaff} from '@/onboarding/screens/OnboardingAddStaff';
import {PrivacyPolicy} from '@/onboarding/screens/PrivacyPolicy';
import {TermsOfServices} from '@/onboarding/screens/TermsOfServices';
import {UploadProfilePic} from '@/onboarding/screens/UploadProfilePic';
import {useAssignShiftTourOffer} from '@/onboarding/tours/components/tourOffers';
import {EnterCodeScreen} from '@/profile/changeNumber/screens/EnterCodeScreen';
import {InfoScreen} from '@/profile/changeNumber/screens/InfoScreen';
import {InputScreen} from '@/profile/changeNumber/screens/InputScreen';
import {DiagnosticCamera} from '@/profile/diagnostics/screens/DiagnosticCamera';
import {DiagnosticScreen} from '@/profile/diagnostics/screens/DiagnosticScreen';
import {EditMyProfile} from '@/profile/screens/EditMyProfile';
import {EditOrganisationComponent} from '@/profile/screens/EditOrganisation';
import {ProfileComponent} from '@/profile/screens/MoreTab';
import {NewOrganisation} from '@/profile/screens/NewOrganisation';
import {OrganisationProfileComponent} from '@/profile/screens/OrganisationProfile';
import {ReferAFriend} from '@/profile/screens/ReferAFriend';
import {ReferAFriendHelp} from '@/profile/screens/ReferAFriendHelp';
import {SelectLanguage} from '@/profile/screens/SelectLanguage';
import {SyncCalendar} from '@/profile/screens/SyncCalendar';
import {UserProfile} from '@/profile/screens/UserProfile';
import {AirportUtilityInput} from '@/profile/wifi/screens/AirportUtilityInput';
import {TimeclockSettings} from '@/profile/wifi/screens/TimeclockSettings';
import {WifiSelect} from '@/profile/wifi/screens/WifiSelect';
import {WifiSetup} from '@/profile/wifi/screens/WifiSetup';
import {AddDayOff} from '@/schedule/assigning/screens/AddDayOff';
import {AssignSupportStaff} from '@/schedule/assigning/screens/AssignSupportStaff';
import {DirectAssignTab} from '@/schedule/assigning/screens/DirectAssignTab';
import {MassGrabRequestPicker} from '@/schedule/assigning/screens/MassGrabRequestPicker';
import {SelectSupportStaff} from '@/schedule/assigning/screens/SelectSupportStaff';
import {ScheduleHeader} from '@/schedule/employee/components/ScheduleHeader';
import {AddDayAvailabilityScreen} from '@/schedule/employee/screens/AddDayAvailabilityScreen';
import {ScheduleRootComponent} from '@/schedule/employee/screens/ScheduleRootComponent';
import {StaffEditAvailability} from '@/schedule/employee/screens/StaffEditAvailability';
import {WeekViewHeader} from '@/schedule/grid/components/WeekViewHeader';
import {DisplayEvent} from '@/schedule/grid/screens/DisplayEvent';
import {WeekView} from '@/schedule/grid/screens/WeekView';
import {ScheduleSetting} from '@/schedule/screens/ScheduleSetting';
import {ShiftDetailHeader} from '@/schedule/shifts/components/ShiftDetailHeader';
import {CreateShiftForm} from '@/schedule/shifts/screens/CreateShiftForm';
import {EditShiftForm} from '@/schedule/shifts/screens/EditShiftForm';
import {ShiftDetailComponent} from '@/schedule/shifts/screens/ShiftDetailComponent';
import {ShiftSlotDayOffTab} from '@/schedule/shifts/screens/ShiftSlotDayOffTab';
import {ShiftSlotPage} from '@/schedule/shifts/screens/ShiftSlotPage';
import {WeekDetailHeader} from '@/schedule/weeks/components/WeekDetailHeader';
import {WeekListHeader} from '@/schedule/weeks/components/WeekListHeader';
import {CopyWeekForm} from '@/schedule/weeks/screens/CopyWeekForm';
import {SchedulePdfPreview} from '@/schedule/weeks/screens/SchedulePdfPreview';
import {SchedulePublish} from '@/schedule/weeks/screens/SchedulePublish';
import {ShiftBasedCreateSchedule} from '@/schedule/weeks/screens/ShiftBasedCreateSchedule';
import {Splash} from '@/schedule/weeks/screens/Splash';
import {WeekDetail} from '@/schedule/weeks/screens/WeekDetail';
import {WeekList} from '@/schedule/weeks/screens/WeekList';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {
  AuthRoutes,
  DailyRoutes,
  EmployeeScheduleRoutes,
  EngageRoutes,
  NoOrgRoutes,
  OnboardingRoutes,
  ProfileRoutes,
  ScheduleRoutes,
  SectionSetupRoutes,
  SharedRoutes,
  StoreFrontRoutes,
  TimesheetRoutes,
  WallRoutes,
  type ScreenName,
} from '@/store/navigation/routes';
import {StoreFrontHeader} from '@/storefront/components/StoreFrontHeader';
import {StoreFront} from '@/storefront/screens/StoreFront';
import {AddUsersComponent} from '@/team/screens/AddUsers';
import {ContactListContainer} from '@/team/screens/ContactListContainer';
import {EditEmployeeComponent} from '@/team/screens/EditEmployee';
import {MyTeam} from '@/team/screens/MyTeam';
import {ManageClockRequest} from '@/timesheet/requests/screens/ManageClockRequest';
import {WorkMoreRequestApprovalScreen} from '@/timesheet/requests/screens/WorkMoreRequestApprovalScreen';
import {MyTimesheet} from '@/timesheet/screens/MyTimesheet';
import {OrgTimesheetFC} from '@/timesheet/screens/OrgTimesheetFC';
import {OverrideEdit} from '@/timesheet/timecard/screens/OverrideEdit';
import {AnnouncementAcknowledgementPage} from '@/wall/screens/AnnouncementAcknowledgementPage';
import {AnnouncementPage} from '@/wall/screens/AnnouncementPage';
import {CreateNewAnnouncementPage} from '@/wall/screens/CreateNewAnnouncementPage';
import {CreatePost} from '@/wall/screens/CreatePost';
import {NotificationListComponent} from '@/wall/screens/Notifications';
import {PostDetails} from '@/wall/screens/PostDetails';
import {SelectAnnouncementGroupPage} from '@/wall/screens/SelectAnnouncementGroupPage';
import {SelectSectionForPost} from '@/wall/screens/SelectSectionForPost';
import {WallFeed} from '@/wall/screens/WallFeed';

/** One screen, and what its header shows. What only the screen knows, such as its buttons, it sets through `useHeader`. */
export interface ScreenEntry extends HeaderLook {
  component: ComponentType;
  /** In place of the standard header; null for none. */
  Header?: ComponentType | null;
  /** Whether a swipe leads back, where the phone knows that. */
  gestureEnabled?: false;
}

/** One entry for a screen that has several names. */
const shared = <const Names extends readonly ScreenName[]>(names: Names, entry: ScreenEntry) =>
  Object.fromEntries(names.map(name => [name, entry])) as Record<Names[number], ScreenEntry>;

const alerts = {component: NotificationListComponent, title: 'Alerts', hasTabs: true};
const contacts = {component: ContactListContainer, title: 'Select staff to add', closeButtonPresent: true};
const engage = (component: ComponentType, title: string) => ({component, title, testID: title});

/** Whoever plans a week for the first time is offered a tour. */
const OfferedWeekView = () => {
  useAssignShiftTourOffer();
  return <WeekView />;
};

/** Who manages nobody sees the own timesheet. */
const TimesheetMain = () => (useTypedSelector(sltIsManagerOrOwner) ? <OrgTimesheetFC /> : <MyTimesheet />);

/** Every screen of the app by its name. The stacks take theirs from here. */
export const screens = {
  ...shared(SharedRoutes.ADD_DAY_OFF_APPLICATION, {
    component: AddDayOffApplicationContainer,
    title: 'Add Leave',
    testID: 'AddLeaveApplication',
  }),
  ...shared(SharedRoutes.APPROVE_WORK_MORE_REQUEST, {
    component: WorkMoreRequestApprovalScreen,
    title: 'Accept Work More Request?',
  }),
  [OnboardingRoutes.CONTACT_LIST]: {...contacts, bottomBorder: true},
  [ProfileRoutes.CONTACT_LIST]: {...contacts, testID: 'ContactList'},
  ...shared(SharedRoutes.EDIT_DAY_OFF, {component: EditDayOff, title: 'Edit Leaves'}),
  ...shared(SharedRoutes.EDIT_LEAVE_DAYS, {component: ApplicationDayTypeBreakdown, title: 'Edit Leave Days'}),
  ...shared(SharedRoutes.MANAGE_CLOCK_REQUEST, {component: ManageClockRequest, title: 'Clock In Request'}),
  ...shared(SharedRoutes.MANAGE_LEAVE_APP, {component: ManageLeaveApp, title: 'Leave Request'}),
  ...shared(SharedRoutes.NOTIFICATIONS, alerts),
  [EmployeeScheduleRoutes.EMPSCHED_NOTIFICATIONS]: {...alerts, testID: 'NotificationList'},
  ...shared(SharedRoutes.OVERRIDE, {component: OverrideEdit, hasTabs: true}),
  ...shared(SharedRoutes.SHIFTSLOT_DAYOFF_TAB, {component: ShiftSlotDayOffTab, title: 'Edit Slot Time'}),
  [DailyRoutes.DAILY_USER_FEEDBACK]: {component: EngagementUserFeedbackForm, Header: null, gestureEnabled: false},
  [EngageRoutes.USER_FEEDBACK]: {component: EngagementUserFeedbackForm, Header: null},
  ...shared(SharedRoutes.WEBVIEW, {component: WebViewScreen}),

  [AuthRoutes.SPLASH]: {component: SplashScreen, Header: null},
  [AuthRoutes.ENTERNUMBER]: {component: EnterNumber, Header: null},
  [AuthRoutes.SIGN_IN_LOADER]: {component: SignInLoader},
  [AuthRoutes.EMAIL_LINK_LOGIN]: {component: EmailLinkLogin},
  [AuthRoutes.EMAIL_LINK_VERIFICATION]: {component: EmailLinkVerification},
  [AuthRoutes.ENTEREMAIL]: {component: EnterEmail, Header: null},
  [AuthRoutes.CUSTOMER_SUPPORT]: {component: CustomerSupport},
  [AuthRoutes.TAC]: {component: TermsOfServicesFull},
  [AuthRoutes.PRIVACY]: {component: PrivacyPolicyFull},

  [NoOrgRoutes.NO_ORG_BASE]: {component: NoOrgBase, Header: null},
  [NoOrgRoutes.CREATE_ORG]: {
    component: NewOrganisationComponent,
    title: 'Create Organisation',
    bottomBorder: true,
    testID: 'CreateOrganisation',
  },
  [NoOrgRoutes.NO_ORG_AND_SECTION]: {component: NorOrgAndSectionLockoutScreen},
  [NoOrgRoutes.JOIN_ORG_REQUEST_SENT]: {component: JoinOrgRequestSent},
  [NoOrgRoutes.JOIN_ORG_REQUEST_REJECTED]: {component: JoinOrgRequestRejected},

  [OnboardingRoutes.TERMS_OF_SERVICES]: {component: TermsOfServices, Header: null},
  [OnboardingRoutes.TERMS_OF_SERVICES_FULL]: {component: TermsOfServicesFull},
  [OnboardingRoutes.PRIVACY_POLICY]: {component: PrivacyPolicy, Header: null},
  [OnboardingRoutes.PRIVACY_POLICY_FULL]: {component: PrivacyPolicyFull},
  [OnboardingRoutes.NAME_INPUT]: {component: NameInput},
  [OnboardingRoutes.UPLOAD_PROFILE_PIC]: {component: UploadProfilePic},
  [OnboardingRoutes.ADD_STAFF]: {component: OnboardingAddStaff},
  [OnboardingRoutes.FINISH_SETUP]: {component: FinishSetup, Header: null, gestureEnabled: false},

  [SectionSetupRoutes.ONBOARD_ATTENDANCE_METHOD]: {component: AttendanceMethodPicker, Header: null},
  [SectionSetupRoutes.ONBOARD_FIXED_SHIFT_TIMING]: {component: DailyShiftPicker},

  [DailyRoutes.MAIN]: {component: Daily, Header: DailyHeader},
  [DailyRoutes.PHOTO_CAPTURE]: {component: Capture},
  [DailyRoutes.PHOTO_CONFIRM]: {component: Confirm},
  [DailyRoutes.PHOTO_CONFIRM_TIMEOUT]: {component: Timeout, backButtonPresent: false, gestureEnabled: false},
  [DailyRoutes.QR_CICO]: {component: CicoQR},
  [DailyRoutes.WIFI_CICO]: {component: CicoWifi, Header: null},
  [DailyRoutes.GPS_CICO]: {component: CicoGps},
  [DailyRoutes.GEOFENCE_CICO]: {component: CicoGeofenceScreen},
  [DailyRoutes.SPOOF_DETECTION]: {component: SpoofDetectionScreen, Header: null},
  [DailyRoutes.CLOCKSUCCESS]: {component: ClockSuccess, Header: null},
  [DailyRoutes.BREAKSUCCESS]: {component: CicoBreakSuccess, Header: null},
  [DailyRoutes.EDIT_ATTENDANCE_REQUEST]: {component: EditAttendanceRequestPage, title: 'Edit Attendance Request'},
  [DailyRoutes.SHIFT_FIELD]: {component: ShiftFieldsContainer, title: 'Shift Questions'},

  [WallRoutes.WALL]: {component: WallFeed, title: 'Wall', testID: 'OrganisationWall'},
  [WallRoutes.POST_DETAILS]: {component: PostDetails, titleEllipsizeMode: 'middle', testID: 'PostDetails'},
  [WallRoutes.CREATE_POST]: {component: CreatePost, title: 'Create Post'},
  [WallRoutes.SELECT_SECTION]: {component: SelectSectionForPost, title: 'Select Section'},

  [ScheduleRoutes.WEEKLIST]: {component: WeekList, Header: WeekListHeader},
  [ScheduleRoutes.WEEKDETAIL]: {component: WeekDetail, Header: WeekDetailHeader},
  [ScheduleRoutes.WEEKVIEW]: {component: OfferedWeekView, Header: WeekViewHeader},
  [ScheduleRoutes.SHIFTDETAIL]: {component: ShiftDetailComponent, Header: ShiftDetailHeader},
  [ScheduleRoutes.CREATE_SPLASH]: {component: Splash},
  [ScheduleRoutes.PUBLISH_SPLASH]: {component: SchedulePublish},
  [ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE]: {
    component: ShiftBasedCreateSchedule,
    title: 'Create Schedule For The Week',
  },
  [ScheduleRoutes.ALERT_PICKER]: {component: MassGrabRequestPicker, title: 'Send Requests'},
  [ScheduleRoutes.DIRECT_ASSIGN_TAB]: {component: DirectAssignTab, title: 'Assign Shift/Leave'},
  [ScheduleRoutes.ASSIGN_SUPPORT_STAFF]: {component: AssignSupportStaff, title: 'Select Shift'},
  [ScheduleRoutes.SELECT_SUPPORT_STAFF]: {component: SelectSupportStaff, title: 'Select Staff to Assign'},
  [ScheduleRoutes.EVENTVIEW]: {component: DisplayEvent, title: 'View Event'},
  [ScheduleRoutes.COPY_WEEK_FORM]: {component: CopyWeekForm, title: 'Copy shifts to another week'},
  [ScheduleRoutes.CREATE_SHIFT_FORM]: {component: CreateShiftForm, title: 'Create Shift'},
  [ScheduleRoutes.EDIT_SHIFT_FORM]: {component: EditShiftForm, title: 'Edit Shift'},
  [ScheduleRoutes.SHIFTSLOT_DETAIL]: {component: ShiftSlotPage, title: 'Edit Shift Time'},
  [ScheduleRoutes.ADD_DAY_OFF]: {component: AddDayOff},
  [ScheduleRoutes.SCHEDULE_SETTING]: {component: ScheduleSetting, title: 'Filter Schedule'},
  [ScheduleRoutes.PDF_VIEW]: {component: SchedulePdfPreview},

  [EmployeeScheduleRoutes.EMPSCHED_ROOT]: {component: ScheduleRootComponent, Header: ScheduleHeader},
  [EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE]: {
    component: AddDayAvailabilityScreen,
    title: 'I want to work on',
  },
  [EmployeeScheduleRoutes.EMPSCHED_STAFF_EDIT_AVAILABILITY]: {
    component: StaffEditAvailability,
    title: 'Edit Availability',
  },

  [StoreFrontRoutes.STOREFRONT]: {component: StoreFront, Header: StoreFrontHeader},
  [StoreFrontRoutes.TIMESHEET]: {component: OrgTimesheetFC},
  [TimesheetRoutes.MAIN]: {component: TimesheetMain, title: 'Timesheet', backButtonPresent: false},

  [EngageRoutes.MAIN]: {component: EngagementHome, title: 'Plumora', testID: 'EngageMainComponent'},
  [EngageRoutes.ENGAGE_REWARDS]: engage(Rewards, 'Rewards'),
  [EngageRoutes.REWARD_DETAILS]: engage(RewardDetails, 'Reward Details'),
  [EngageRoutes.ENGAGEMENT_REDEMPTION]: {component: EngagementRedemption, Header: null},
  [EngageRoutes.ENGAGEMENT_CHALLENGES]: {...engage(Challenges, 'Challenges'), hasTabs: true},
  [EngageRoutes.CHALLENGE_DETAILS]: engage(ChallengeDetails, 'Challenges'),
  [EngageRoutes.TRANSACTION_HISTORY]: engage(CoinTransactionHistory, 'Transaction History'),
  [EngageRoutes.TRANSACTION_HISTORY_DETAIL]: engage(CoinTransactionHistoryDetail, 'Transaction Details'),
  [EngageRoutes.ENGAGEMENT_APPRAISALS]: engage(Appraisals, 'Appraisals'),
  [EngageRoutes.APPRAISALS_CYCLE_DETAILS]: engage(AppraisalReviewCycleDetails, 'View Cycle'),
  [EngageRoutes.COMPLETE_APPRAISALS]: engage(CompleteAppraisalContainer, 'Complete Appraisals'),
  [EngageRoutes.VIEW_REVIEW]: engage(ViewReview, 'View Results'),
  [EngageRoutes.MY_REWARDS]: engage(MyRewards, 'My Rewards'),
  [EngageRoutes.REDEMPTION_DETAILS]: engage(RedemptionDetails, 'Request Details'),
  [EngageRoutes.RFR_VOUCHER_LIST]: engage(RFRVoucherList, 'Brand Details'),
  [EngageRoutes.RFR_VOUCHER_DETAILS]: engage(RFRVoucher, 'Reward Details'),
  [EngageRoutes.RFR_REDEMPTION]: {component: RfrRedemption, Header: null},
  [EngageRoutes.RFR_WOGI_VIRTUAL_CARD_DETAILS]: engage(RFRWogiVirtualCardDetails, 'Request Details'),

  [ProfileRoutes.MAIN]: {component: ProfileComponent, Header: null},
  [ProfileRoutes.USER]: {component: UserProfile, title: 'My Profile', testID: 'UserProfile'},
  [ProfileRoutes.EDIT_USER]: {component: EditMyProfile, title: 'Edit User', testID: 'EditMyProfile'},
  [ProfileRoutes.SELECT_LANGUAGE]: {component: SelectLanguage, title: 'Select Language', testID: 'SelectLanguage'},
  [ProfileRoutes.TAC]: {component: TermsOfServicesFull, title: 'Terms Of Service'},
  [ProfileRoutes.PRIVACY]: {component: PrivacyPolicyFull, title: 'Privacy Policy'},
  [ProfileRoutes.ORG]: {component: OrganisationProfileComponent},
  [ProfileRoutes.EDIT_ORG]: {
    component: EditOrganisationComponent,
    title: 'Edit Organisation',
    testID: 'EditOrganisation',
  },
  [ProfileRoutes.NEWORG]: {component: NewOrganisation, title: 'Add Organisation', testID: 'AddOrganisation'},
  [ProfileRoutes.CHANGE_PHONE_NUMBER_INFO]: {component: InfoScreen, title: 'Change Number'},
  [ProfileRoutes.CHANGE_PHONE_NUMBER_INPUT]: {component: InputScreen, title: 'Change Number'},
  [ProfileRoutes.CHANGE_NUMBER_ENTER_CODE]: {component: EnterCodeScreen, title: 'Change Number'},
  [ProfileRoutes.MY_CLAIMS]: {component: MyClaims, title: 'My Claims'},
  [ProfileRoutes.ADD_CLAIM]: {component: AddClaim, title: 'Add Claim'},
  [ProfileRoutes.CLAIM_DETAILS]: {component: ClaimDetails, title: 'Claim Details'},
  [ProfileRoutes.MY_PAYSLIP]: {component: MyPayslip, title: 'My Payslip'},
  [ProfileRoutes.MY_LEAVES]: {component: MyLeaves, title: 'My Leaves'},
  [ProfileRoutes.EDIT_DAY_OFF_APPLICATION]: {
    component: EditDayOffApplicationContainer,
    title: 'Leave Details',
    testID: 'EditLeaveApplication',
  },
  [ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION]: {component: DisplayDayOffApplicationContainer, title: 'Leave Details'},
  [ProfileRoutes.DISPLAY_DAY_OFF]: {component: DisplayDayOff, title: 'Leave Details', testID: 'DisplayLeave'},
  [ProfileRoutes.MY_TIMESHEET]: {component: MyTimesheet, title: 'My Timesheet'},
  [ProfileRoutes.ANNOUNCEMENTS]: {component: AnnouncementPage, title: 'Announcements'},
  [ProfileRoutes.CREATE_ANNOUNCEMENTS]: {component: CreateNewAnnouncementPage, title: 'Create New Post'},
  [ProfileRoutes.SELECT_ANNOUNCEMENT_GROUP]: {component: SelectAnnouncementGroupPage, title: 'Select Group'},
  [ProfileRoutes.ACKNOWLEDGEMENTS]: {component: AnnouncementAcknowledgementPage, title: 'Acknowledgements'},
  [ProfileRoutes.MY_TEAM]: {component: MyTeam, testID: 'MyTeam'},
  [ProfileRoutes.ADD_USER]: {component: AddUsersComponent, testID: 'AddUsers'},
  [ProfileRoutes.EDIT_EMPLOYEE]: {component: EditEmployeeComponent},
  [ProfileRoutes.SETTINGS_SECTION_TIMECLOCK]: {component: TimeclockSettings, title: 'Section Wifi Settings'},
  [ProfileRoutes.WIFI_SETUP]: {component: WifiSetup, title: 'Add Network'},
  [ProfileRoutes.WIFI_SELECT]: {component: WifiSelect, title: 'Add Network'},
  [ProfileRoutes.AIRPORT_UTILITY_INPUT]: {component: AirportUtilityInput},
  [ProfileRoutes.DIAGNOSTIC_TOOLS]: {component: DiagnosticScreen, title: 'Diagnostic Tools'},
  [ProfileRoutes.DIAGNOSTIC_CAMERA]: {component: DiagnosticCamera, title: 'Test Camera'},
  [ProfileRoutes.REFER_A_FRIEND]: {component: ReferAFriend, title: 'Refer A Friend'},
  [ProfileRoutes.REFER_A_FRIEND_HELP]: {component: ReferAFriendHelp, title: 'Refer A Friend'},
  [ProfileRoutes.SYNC_SHIFTS_TO_CALENDAR]: {component: SyncCalendar, title: 'Sync Shifts to Calendar'},
} satisfies Partial<Record<ScreenName, ScreenEntry>>;
