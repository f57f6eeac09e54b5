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
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {WebViewScreen} from '@/common/support/WebViewScreen';
import {DailyHeader} from '@/daily/components/DailyHeader';
import {Daily} from '@/daily/screens/Daily';
import {EditAttendanceRequestPage} from '@/daily/screens/EditAttendanceRequestPage';
import {EngagementUserFeedbackForm} from '@/engagement/screens/EngagementUserFeedbackForm';
import {AddDayOffApplicationContainer} from '@/leave/screens/AddDayOffApplication';
import {ApplicationDayTypeBreakdown} from '@/leave/screens/ApplicationDayTypeBreakdown';
import {EditDayOff} from '@/leave/screens/EditDayOff';
import {ManageLeaveApp} from '@/leave/screens/ManageLeaveApp';
import {useAssignShiftTourOffer} from '@/onboarding/tours/components/tourOffers';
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
  DailyRoutes,
  EmployeeScheduleRoutes,
  EngageRoutes,
  OnboardingRoutes,
  ProfileRoutes,
  ScheduleRoutes,
  SharedRoutes,
  StoreFrontRoutes,
  TimesheetRoutes,
  WallRoutes,
  type ScreenName,
  type TabName,
} from '@/store/navigation/routes';
import {StoreFrontHeader} from '@/storefront/components/StoreFrontHeader';
import {StoreFront} from '@/storefront/screens/StoreFront';
import {ContactListContainer} from '@/team/screens/ContactListContainer';
import {ManageClockRequest} from '@/timesheet/requests/screens/ManageClockRequest';
import {WorkMoreRequestApprovalScreen} from '@/timesheet/requests/screens/WorkMoreRequestApprovalScreen';
import {MyTimesheet} from '@/timesheet/screens/MyTimesheet';
import {OrgTimesheetFC} from '@/timesheet/screens/OrgTimesheetFC';
import {OverrideEdit} from '@/timesheet/timecard/screens/OverrideEdit';
import {CreatePost} from '@/wall/screens/CreatePost';
import {NotificationListComponent} from '@/wall/screens/NotificationListComponent';
import {PostDetails} from '@/wall/screens/PostDetails';
import {SelectSectionForPost} from '@/wall/screens/SelectSectionForPost';
import {WallFeed} from '@/wall/screens/WallFeed';
import {moreTabScreens} from './moreTabScreens';
import type {ScreenEntry, ScreenTable} from './screenEntry';
import {startScreens} from './startScreens';

/** Lists a screen under each of its names. */
const shared = <const Names extends readonly ScreenName[]>(names: Names, entry: ScreenEntry) =>
  Object.fromEntries(names.map(name => [name, entry])) as Record<Names[number], ScreenEntry>;

const contacts = {getComponent: () => ContactListContainer, title: 'Select staff to add', closeButtonPresent: true};

/** Whoever plans needs the staff and their jobs: without them every seat would look open, and every person free. */
const planning = ['staff', 'roles', 'sections', 'sectionMembers'] as const;

/** A manager who plans a week for the first time is offered a tour. */
const OfferedWeekView = () => {
  useAssignShiftTourOffer();
  return <WeekView />;
};

/** Managers see everybody's timesheet, employees their own. */
const TimesheetMain = () => (useTypedSelector(sltIsManagerOrOwner) ? <OrgTimesheetFC /> : <MyTimesheet />);

/** All screens of the app by name. `stacks.tsx` says which of them lie in which stack. */
export const screens = {
  ...startScreens,
  ...moreTabScreens,

  ...shared(SharedRoutes.ADD_DAY_OFF_APPLICATION, {
    getComponent: () => AddDayOffApplicationContainer,
    title: 'Add Leave',
    testID: 'AddLeaveApplication',
  }),
  ...shared(SharedRoutes.APPROVE_WORK_MORE_REQUEST, {
    getComponent: () => WorkMoreRequestApprovalScreen,
    needs: planning,
    title: 'Accept Work More Request?',
  }),
  [OnboardingRoutes.CONTACT_LIST]: {...contacts, bottomBorder: true},
  [ProfileRoutes.CONTACT_LIST]: {...contacts, testID: 'ContactList'},
  ...shared(SharedRoutes.EDIT_DAY_OFF, {getComponent: () => EditDayOff, title: 'Edit Leaves'}),
  ...shared(SharedRoutes.EDIT_LEAVE_DAYS, {
    getComponent: () => ApplicationDayTypeBreakdown,
    title: 'Edit Leave Days',
  }),
  ...shared(SharedRoutes.MANAGE_CLOCK_REQUEST, {
    getComponent: () => ManageClockRequest,
    needs: planning,
    title: 'Clock In Request',
  }),
  ...shared(SharedRoutes.MANAGE_LEAVE_APP, {
    getComponent: () => ManageLeaveApp,
    needs: ['staff', 'roles', 'employments', 'leaveTypes'],
    title: 'Leave Request',
  }),
  ...shared(SharedRoutes.NOTIFICATIONS, {
    getComponent: () => NotificationListComponent,
    needs: ['staff'],
    title: 'Alerts',
    hasTabs: true,
    testID: 'NotificationList',
  }),
  ...shared(SharedRoutes.OVERRIDE, {getComponent: () => OverrideEdit, hasTabs: true, testID: 'OverrideEdit'}),
  ...shared(SharedRoutes.SHIFTSLOT_DAYOFF_TAB, {getComponent: () => ShiftSlotDayOffTab, title: 'Edit Slot Time'}),
  [DailyRoutes.DAILY_USER_FEEDBACK]: {
    getComponent: () => EngagementUserFeedbackForm,
    Header: null,
    gestureEnabled: false,
  },
  [EngageRoutes.USER_FEEDBACK]: {getComponent: () => EngagementUserFeedbackForm, Header: null},
  ...shared(SharedRoutes.WEBVIEW, {getComponent: () => WebViewScreen}),

  [DailyRoutes.MAIN]: {getComponent: () => Daily, shows: ['roles'], Header: () => <DailyHeader />},
  [DailyRoutes.PHOTO_CAPTURE]: {getComponent: () => Capture},
  [DailyRoutes.PHOTO_CONFIRM]: {getComponent: () => Confirm},
  [DailyRoutes.PHOTO_CONFIRM_TIMEOUT]: {getComponent: () => Timeout, backButtonPresent: false, gestureEnabled: false},
  [DailyRoutes.QR_CICO]: {getComponent: () => CicoQR},
  [DailyRoutes.WIFI_CICO]: {getComponent: () => CicoWifi, Header: null},
  [DailyRoutes.GPS_CICO]: {getComponent: () => CicoGps},
  [DailyRoutes.GEOFENCE_CICO]: {getComponent: () => CicoGeofenceScreen},
  [DailyRoutes.SPOOF_DETECTION]: {getComponent: () => SpoofDetectionScreen, Header: null},
  [DailyRoutes.CLOCKSUCCESS]: {getComponent: () => ClockSuccess, Header: null},
  [DailyRoutes.BREAKSUCCESS]: {getComponent: () => CicoBreakSuccess, Header: null},
  [DailyRoutes.EDIT_ATTENDANCE_REQUEST]: {
    getComponent: () => EditAttendanceRequestPage,
    title: 'Edit Attendance Request',
  },
  [DailyRoutes.SHIFT_FIELD]: {getComponent: () => ShiftFieldsContainer, title: 'Shift Questions'},

  [WallRoutes.WALL]: {getComponent: () => WallFeed, title: 'Wall', testID: 'OrganisationWall'},
  [WallRoutes.POST_DETAILS]: {getComponent: () => PostDetails, titleEllipsizeMode: 'middle', testID: 'PostDetails'},
  [WallRoutes.CREATE_POST]: {getComponent: () => CreatePost, title: 'Create Post'},
  [WallRoutes.SELECT_SECTION]: {getComponent: () => SelectSectionForPost, title: 'Select Section'},

  [ScheduleRoutes.WEEKLIST]: {getComponent: () => WeekList, needs: planning, Header: () => <WeekListHeader />},
  [ScheduleRoutes.WEEKDETAIL]: {getComponent: () => WeekDetail, needs: planning, Header: () => <WeekDetailHeader />},
  [ScheduleRoutes.WEEKVIEW]: {getComponent: () => OfferedWeekView, needs: planning, Header: () => <WeekViewHeader />},
  [ScheduleRoutes.SHIFTDETAIL]: {
    getComponent: () => ShiftDetailComponent,
    needs: planning,
    Header: () => <ShiftDetailHeader />,
  },
  [ScheduleRoutes.CREATE_SPLASH]: {getComponent: () => Splash},
  [ScheduleRoutes.PUBLISH_SPLASH]: {getComponent: () => SchedulePublish},
  [ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE]: {
    getComponent: () => ShiftBasedCreateSchedule,
    title: 'Create Schedule For The Week',
  },
  [ScheduleRoutes.ALERT_PICKER]: {getComponent: () => MassGrabRequestPicker, needs: planning, title: 'Send Requests'},
  [ScheduleRoutes.DIRECT_ASSIGN_TAB]: {
    getComponent: () => DirectAssignTab,
    needs: planning,
    title: 'Assign Shift/Leave',
  },
  [ScheduleRoutes.ASSIGN_SUPPORT_STAFF]: {
    getComponent: () => AssignSupportStaff,
    needs: planning,
    title: 'Select Shift',
  },
  [ScheduleRoutes.SELECT_SUPPORT_STAFF]: {
    getComponent: () => SelectSupportStaff,
    needs: planning,
    title: 'Select Staff to Assign',
  },
  [ScheduleRoutes.EVENTVIEW]: {getComponent: () => DisplayEvent, title: 'View Event'},
  [ScheduleRoutes.COPY_WEEK_FORM]: {getComponent: () => CopyWeekForm, title: 'Copy shifts to another week'},
  [ScheduleRoutes.CREATE_SHIFT_FORM]: {getComponent: () => CreateShiftForm, needs: planning, title: 'Create Shift'},
  [ScheduleRoutes.EDIT_SHIFT_FORM]: {getComponent: () => EditShiftForm, needs: planning, title: 'Edit Shift'},
  [ScheduleRoutes.SHIFTSLOT_DETAIL]: {getComponent: () => ShiftSlotPage, needs: planning, title: 'Edit Shift Time'},
  [ScheduleRoutes.ADD_DAY_OFF]: {getComponent: () => AddDayOff},
  [ScheduleRoutes.SCHEDULE_SETTING]: {getComponent: () => ScheduleSetting, title: 'Filter Schedule'},
  [ScheduleRoutes.PDF_VIEW]: {getComponent: () => SchedulePdfPreview},

  [EmployeeScheduleRoutes.EMPSCHED_ROOT]: {
    getComponent: () => ScheduleRootComponent,
    shows: ['roles'],
    Header: () => <ScheduleHeader />,
  },
  [EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE]: {
    getComponent: () => AddDayAvailabilityScreen,
    title: 'I want to work on',
  },
  [EmployeeScheduleRoutes.EMPSCHED_STAFF_EDIT_AVAILABILITY]: {
    getComponent: () => StaffEditAvailability,
    title: 'Edit Availability',
  },

  [StoreFrontRoutes.STOREFRONT]: {getComponent: () => StoreFront, needs: planning, Header: () => <StoreFrontHeader />},
  [StoreFrontRoutes.TIMESHEET]: {getComponent: () => OrgTimesheetFC, needs: ['staff', 'roles']},
  [TimesheetRoutes.MAIN]: {
    getComponent: () => TimesheetMain,
    shows: ['staff'],
    title: 'Timesheet',
    backButtonPresent: false,
  },
} satisfies Omit<Required<ScreenTable>, TabName>;
