/*
 * Builds the Schedule tab from a table: an entry of `screens` holds a route, a component and
 * header settings, and `headerOf` turns it, together with the route's params, into a header.
 * ScheduleStack first waits for the user's own detail, then mounts Screens, which picks its first
 * route from the chosen view and keeps it. The order matters, because a first route picked too
 * early would not be corrected afterwards.
 */
import {createStackNavigator} from '@react-navigation/stack';
import {useState, type ComponentType} from 'react';
import {useTranslation} from 'react-i18next';
import {BaseHeader, HeaderWithArrow} from '@/common/header';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Spinner} from '@/common/placeholders/Spinner';
import {WebViewScreen} from '@/common/support/WebViewScreen';
import {theme} from '@/common/theme';
import {momentFromDateKey} from '@/core/dates';
import {useAssignShiftTourOffer} from '@/onboarding/tours/components/tourOffers';
import {AddDayOff} from '@/schedule/assigning/screens/AddDayOff';
import {AssignSupportStaff} from '@/schedule/assigning/screens/AssignSupportStaff';
import {DirectAssignTab} from '@/schedule/assigning/screens/DirectAssignTab';
import {MassGrabRequestPicker} from '@/schedule/assigning/screens/MassGrabRequestPicker';
import {SelectSupportStaff} from '@/schedule/assigning/screens/SelectSupportStaff';
import {WeekViewHeader} from '@/schedule/grid/components/WeekViewHeader';
import {DisplayEvent} from '@/schedule/grid/screens/DisplayEvent';
import {WeekView} from '@/schedule/grid/screens/WeekView';
import {ShiftDetailHeader} from '@/schedule/shifts/components/ShiftDetailHeader';
import {CreateShiftForm} from '@/schedule/shifts/screens/CreateShiftForm';
import {EditShiftForm} from '@/schedule/shifts/screens/EditShiftForm';
import {ShiftDetailComponent} from '@/schedule/shifts/screens/ShiftDetailComponent';
import {ShiftSlotDayOffTab} from '@/schedule/shifts/screens/ShiftSlotDayOffTab';
import {ShiftSlotPage} from '@/schedule/shifts/screens/ShiftSlotPage';
import {WeekDetailHeader} from '@/schedule/weeks/components/WeekDetailHeader';
import {WeekListHeader} from '@/schedule/weeks/components/WeekListHeader';
import {CopyWeekForm} from '@/schedule/weeks/screens/CopyWeekForm';
import {PublishButton, SchedulePdfPreview} from '@/schedule/weeks/screens/SchedulePdfPreview';
import {SchedulePublish} from '@/schedule/weeks/screens/SchedulePublish';
import {ScheduleSetting} from '@/schedule/weeks/screens/ScheduleSetting';
import {ShiftBasedCreateSchedule} from '@/schedule/weeks/screens/ShiftBasedCreateSchedule';
import {Splash} from '@/schedule/weeks/screens/Splash';
import {WeekDetail} from '@/schedule/weeks/screens/WeekDetail';
import {WeekList} from '@/schedule/weeks/screens/WeekList';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltIsScheduleByShift} from '@/store/schedule/grid/viewedWeek';
import {fetchOwnOrgUserDetail} from '@/store/team/actions';
import {sltOwnOrgUserDetail} from '@/store/team/selectors';
import {ManageClockRequest} from '@/timesheet/requests/screens/ManageClockRequest';
import {NotificationListComponent} from '@/wall/screens/Notifications';
import {leaveScreens} from './leaveScreens';
import {routeDeleteButton} from './routeDeleteButton';

const Stack = createStackNavigator();

/**
 * One row of the table. When `Header` is set, `headerOf` ignores title, headerRight and hasTabs.
 * With neither `Header` nor title, as for CREATE_SPLASH, the standard header gets a back button
 * and no title.
 */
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

/**
 * These buttons are built once at load. A component type made anew inside `headerOf` would be
 * remounted on each render and lose its state.
 */
const deleteShift = routeDeleteButton('openDeleteModal');
const deleteSlotOrLeave = routeDeleteButton('deleteHandler', {isAlwaysShown: true});
const deleteSlot = routeDeleteButton('deleteHandler');

/** Whoever plans a week for the first time is offered a tour. */
const OfferedWeekView = () => {
  // Calling the hook in this wrapper ties it to the week view: it runs when that screen is
  // mounted, not when the tab opens on the week list.
  useAssignShiftTourOffer();
  return <WeekView />;
};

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
  {name: ScheduleRoutes.WEEKVIEW, component: OfferedWeekView, Header: WeekViewHeader},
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

/**
 * The cast in `options` checks nothing at run time, so openers have to pass strings. The
 * `undefined` makes readers handle an absent key.
 */
type Parameters = Readonly<Record<string, string | undefined>>;
/** Titles that the opener of a screen gives. */
const titlesFromRoute: Readonly<Record<string, (params: Parameters) => string>> = {
  // Without a dateKey the title is '', and momentFromDateKey isn't called on a missing value.
  [ScheduleRoutes.ADD_DAY_OFF]: ({dateKey}) => (dateKey ? momentFromDateKey(dateKey).format('ddd, DD MMM YY') : ''),
  [ScheduleRoutes.WEBVIEW]: ({title = ''}) => title,
};

const Screens = () => {
  const {t} = useTranslation();
  // Only the value at mount counts, since useState below keeps its first result: true starts on
  // WEEKLIST, false on WEEKVIEW.
  const isByShift = useTypedSelector(sltIsScheduleByShift);
  // a change of the view resets the stack itself
  const [firstScreen] = useState(isByShift ? ScheduleRoutes.WEEKLIST : ScheduleRoutes.WEEKVIEW);

  const headerOf = ({name, title, headerRight, hasTabs, Header}: ScheduleScreen, params: Parameters) => {
    if (Header) return <Header />;
    // An entry in titlesFromRoute wins even when it returns '', because `??` passes over only null
    // and undefined. ADD_DAY_OFF without a date thus has an empty title, while EDIT_SHIFT_FORM has
    // no entry there, so the lookup gives undefined and 'Edit Shift' is used.
    const text = titlesFromRoute[name]?.(params) ?? title;
    const Frame = name === ScheduleRoutes.WEBVIEW ? HeaderWithArrow : BaseHeader;
    // `text &&` keeps an empty or missing title away from t. Titles from the route go through t as
    // well; by default i18next hands back a key that it doesn't know, so a formatted date comes
    // out unchanged.
    return <Frame backButtonPresent title={text && t(text)} headerRight={headerRight} hasTabs={hasTabs} />;
  };
  // leaveScreens gets this tab's routes plus DAYOFF_EDIT as a second name for EDIT_DAY_OFF. The
  // spread makes a copy, so the shared ScheduleRoutes stays as it is.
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
  // Only one case waits: the detail is null and its request is under way. Once loading is over the
  // tab opens even without a detail, so a request that brought none doesn't leave the spinner up.
  const isReady = isChoiceKnown || !isLoading;
  // A latch that goes from false to true and isn't set back. If a later refetch makes isReady
  // false, Screens stays mounted and the user keeps their place in the stack.
  const [isOpen, setIsOpen] = useState(isReady);
  // React allows a component to set its own state while rendering and renders it again at once.
  // The `!isOpen` test ends the cycle: on the second pass nothing is set.
  if (isReady && !isOpen) setIsOpen(true);
  return isOpen ? <Screens /> : <Spinner />;
};
