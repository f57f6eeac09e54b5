import {createStackNavigator} from '@react-navigation/stack';
import {useState, type ComponentType} from 'react';
import {useTranslation} from 'react-i18next';
import {BaseHeader, HeaderWithArrow} from '../../common/header';
import {Spinner} from '../../common/Spinner';
import {WebViewScreen} from '../../common/support/WebViewScreen';
import {theme} from '../../common/theme';
import {momentFromDateKey} from '../../core/dates';
import {ScheduleRoutes} from '../../core/routes';
import {useTypedSelector} from '../../core/storeAccess';
import {ShiftDetailHeader} from '../../schedule/components/shifts/ShiftDetailHeader';
import {routeDeleteButton} from '../../schedule/components/weeks/routeDeleteButton';
import {WeekDetailHeader} from '../../schedule/components/weeks/WeekDetailHeader';
import {WeekListHeader} from '../../schedule/components/weeks/WeekListHeader';
import {WeekViewHeader} from '../../schedule/components/weeks/WeekViewHeader';
import {AddDayOff} from '../../schedule/screens/shifts/AddDayOff';
import {AssignSupportStaff} from '../../schedule/screens/shifts/AssignSupportStaff';
import {CreateShiftForm} from '../../schedule/screens/shifts/CreateShiftForm';
import {DirectAssignTab} from '../../schedule/screens/shifts/DirectAssignTab';
import {EditShiftForm} from '../../schedule/screens/shifts/EditShiftForm';
import {MassGrabRequestPicker} from '../../schedule/screens/shifts/MassGrabRequestPicker';
import {SelectSupportStaff} from '../../schedule/screens/shifts/SelectSupportStaff';
import {ShiftDetailComponent} from '../../schedule/screens/shifts/ShiftDetailComponent';
import {ShiftSlotDayOffTab} from '../../schedule/screens/shifts/ShiftSlotDayOffTab';
import {ShiftSlotPage} from '../../schedule/screens/shifts/ShiftSlotPage';
import {CopyWeekForm} from '../../schedule/screens/weeks/CopyWeekForm';
import {DisplayEvent} from '../../schedule/screens/weeks/DisplayEvent';
import {PublishButton, SchedulePdfPreview} from '../../schedule/screens/weeks/SchedulePdfPreview';
import {SchedulePublish} from '../../schedule/screens/weeks/SchedulePublish';
import {ScheduleSetting} from '../../schedule/screens/weeks/ScheduleSetting';
import {ShiftBasedCreateSchedule} from '../../schedule/screens/weeks/ShiftBasedCreateSchedule';
import {Splash} from '../../schedule/screens/weeks/Splash';
import {WeekDetail} from '../../schedule/screens/weeks/WeekDetail';
import {WeekList} from '../../schedule/screens/weeks/WeekList';
import {WeekView} from '../../schedule/screens/weeks/WeekView';
import {sltIsScheduleByShift} from '../../schedule/state/viewedWeek';
import {sltIsLoadingByActionName} from '../../store/loading';
import {fetchOwnOrgUserDetail} from '../../team/state/actions';
import {sltOwnOrgUserDetail} from '../../team/state/selectors';
import {ManageClockRequest} from '../../timesheet/screens/timecard/ManageClockRequest';
import {NotificationListComponent} from '../../wall/screens/Notifications';
import {leaveScreens} from './leaveScreens';

const Stack = createStackNavigator();

interface ScheduleScreen {
  name: string;
  component: ComponentType;
  /** In English: it is translated when shown. */
  title?: string;
  headerRight?: ComponentType;
  hasTabs?: boolean;
  /** In place of the standard header. */
  Header?: ComponentType;
}

const deleteShift = routeDeleteButton('openDeleteModal');
const deleteSlotOrLeave = routeDeleteButton('deleteHandler', {isAlwaysShown: true});
const deleteSlot = routeDeleteButton('deleteHandler');

/** One line a screen. */
const screens: readonly ScheduleScreen[] = [
  {name: ScheduleRoutes.WEEKLIST, component: WeekList, Header: WeekListHeader},
  {name: ScheduleRoutes.WEEKDETAIL, component: WeekDetail, Header: WeekDetailHeader},
  {name: ScheduleRoutes.SHIFTDETAIL, component: ShiftDetailComponent, Header: ShiftDetailHeader},
  {name: ScheduleRoutes.CREATE_SPLASH, component: Splash},
  {name: ScheduleRoutes.PUBLISH_SPLASH, component: SchedulePublish},
  {
    name: ScheduleRoutes.SHIFT_BASED_CREATE_SCHEDULE,
    component: ShiftBasedCreateSchedule,
    title: 'Create Schedule For The Week',
  },
  {name: ScheduleRoutes.ALERT_PICKER, component: MassGrabRequestPicker, title: 'Send Requests'},
  {name: ScheduleRoutes.WEEKVIEW, component: WeekView, Header: WeekViewHeader},
  {name: ScheduleRoutes.DIRECT_ASSIGN_TAB, component: DirectAssignTab, title: 'Assign Shift/Leave'},
  {name: ScheduleRoutes.ASSIGN_SUPPORT_STAFF, component: AssignSupportStaff, title: 'Select Shift'},
  {name: ScheduleRoutes.SELECT_SUPPORT_STAFF, component: SelectSupportStaff, title: 'Select Staff to Assign'},
  {name: ScheduleRoutes.EVENTVIEW, component: DisplayEvent, title: 'View Event'},
  {name: ScheduleRoutes.NOTIFICATIONS, component: NotificationListComponent, title: 'Alerts', hasTabs: true},
  {name: ScheduleRoutes.MANAGE_CLOCK_REQUEST, component: ManageClockRequest, title: 'Clock In Request'},
  {name: ScheduleRoutes.COPY_WEEK_FORM, component: CopyWeekForm, title: 'Copy shifts to another week'},
  {name: ScheduleRoutes.CREATE_SHIFT_FORM, component: CreateShiftForm, title: 'Create Shift'},
  {name: ScheduleRoutes.EDIT_SHIFT_FORM, component: EditShiftForm, title: 'Edit Shift', headerRight: deleteShift},
  {
    name: ScheduleRoutes.SHIFTSLOT_DAYOFF_TAB,
    component: ShiftSlotDayOffTab,
    title: 'Edit Slot Time',
    headerRight: deleteSlotOrLeave,
  },
  {name: ScheduleRoutes.SHIFTSLOT_DETAIL, component: ShiftSlotPage, title: 'Edit Shift Time', headerRight: deleteSlot},
  {name: ScheduleRoutes.ADD_DAY_OFF, component: AddDayOff},
  {name: ScheduleRoutes.SCHEDULE_SETTING, component: ScheduleSetting, title: 'Filter Schedule'},
  {name: ScheduleRoutes.PDF_VIEW, component: SchedulePdfPreview, headerRight: PublishButton},
  {name: ScheduleRoutes.WEBVIEW, component: WebViewScreen},
];

type Parameters = Readonly<Record<string, string | undefined>>;
/** Titles that the opener of a screen gives. */
const titlesFromRoute: Readonly<Record<string, (params: Parameters) => string>> = {
  [ScheduleRoutes.ADD_DAY_OFF]: ({dateKey}) => (dateKey ? momentFromDateKey(dateKey).format('ddd, DD MMM YY') : ''),
  [ScheduleRoutes.WEBVIEW]: ({title = ''}) => title,
};

const Screens = () => {
  const {t} = useTranslation();
  const isByShift = useTypedSelector(sltIsScheduleByShift);
  // a change of the view resets the stack itself
  const [firstScreen] = useState(isByShift ? ScheduleRoutes.WEEKLIST : ScheduleRoutes.WEEKVIEW);

  const headerOf = ({name, title, headerRight, hasTabs, Header}: ScheduleScreen, params: Parameters) => {
    if (Header) return <Header />;
    const text = titlesFromRoute[name]?.(params) ?? title;
    const Frame = name === ScheduleRoutes.WEBVIEW ? HeaderWithArrow : BaseHeader;
    return <Frame backButtonPresent title={text && t(text)} headerRight={headerRight} hasTabs={hasTabs} />;
  };
  return (
    <Stack.Navigator
      initialRouteName={firstScreen}
      screenOptions={{cardStyle: {flex: 1, backgroundColor: theme.color.white}}}
    >
      {screens.map(screen => (
        <Stack.Screen
          key={screen.name}
          name={screen.name}
          component={screen.component}
          options={({route}) => ({header: () => headerOf(screen, (route.params ?? {}) as Parameters)})}
        />
      ))}
      {leaveScreens(Stack, t, {...ScheduleRoutes, DAYOFF_EDIT: ScheduleRoutes.EDIT_DAY_OFF})}
    </Stack.Navigator>
  );
};

/** The Schedule tab of those who plan the work of others. It opens in the view that the user has chosen once. */
export const ScheduleStack = () => {
  const isChoiceKnown = useTypedSelector(sltOwnOrgUserDetail) !== null;
  const isLoading = useTypedSelector(state =>
    sltIsLoadingByActionName(state, {actionNames: [fetchOwnOrgUserDetail.request.type]}),
  );
  const isReady = isChoiceKnown || !isLoading;
  const [isOpen, setIsOpen] = useState(isReady);
  if (isReady && !isOpen) setIsOpen(true);
  return isOpen ? <Screens /> : <Spinner />;
};
