import {createStackNavigator} from '@react-navigation/stack';
import type {ComponentType} from 'react';
import {useTranslation} from 'react-i18next';
import {BaseHeader} from '@/common/header';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import {DisplayDayOffApplicationContainer, WithdrawAcceptedLeaveButton} from '@/leave/screens/DisplayDayOffApplication';
import {ShiftSlotDayOffTab} from '@/schedule/shifts/screens/ShiftSlotDayOffTab';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {ProfileRoutes, TimesheetRoutes} from '@/store/navigation/routes';
import {ExportTimesheetButton} from '@/timesheet/components/ExportTimesheetButton';
import {WorkMoreRequestApprovalScreen} from '@/timesheet/requests/screens/WorkMoreRequestApprovalScreen';
import {MyTimesheet} from '@/timesheet/screens/MyTimesheet';
import {OrgTimesheetFC} from '@/timesheet/screens/OrgTimesheetFC';
import {leaveScreens} from './leaveScreens';
import {routeDeleteButton} from './routeDeleteButton';
import {timecardScreens} from './timecardScreens';

const Stack = createStackNavigator();

/** Who manages nobody sees the own timesheet. */
const Main = () =>
  useTypedSelector(sltIsManagerOrOwner) ? <OrgTimesheetFC /> : <MyTimesheet overrideRoute={TimesheetRoutes.OVERRIDE} />;

interface TimesheetScreen {
  name: string;
  component: ComponentType;
  /** In English: it is translated when shown. */
  title: string;
  headerRight?: ComponentType;
}

/** One line a screen. */
const screens: readonly TimesheetScreen[] = [
  {
    name: TimesheetRoutes.SHIFTSLOT_DAYOFF_TAB,
    component: ShiftSlotDayOffTab,
    title: 'Edit Slot Time',
    headerRight: routeDeleteButton('deleteHandler', {isAlwaysShown: true}),
  },
  {
    name: TimesheetRoutes.TIMESHEET_APPROVE_WORK_MORE_REQUEST,
    component: WorkMoreRequestApprovalScreen,
    title: 'Accept Work More Request?',
  },
  {
    name: ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION,
    component: DisplayDayOffApplicationContainer,
    title: 'Leave Details',
    headerRight: WithdrawAcceptedLeaveButton,
  },
];

/** The Timesheet tab and what it leads to. */
export const TimesheetStack = () => {
  const {t} = useTranslation();
  return (
    <Stack.Navigator
      initialRouteName={TimesheetRoutes.MAIN}
      screenOptions={{
        header: () => <BaseHeader backButtonPresent />,
        cardStyle: {flex: 1, backgroundColor: theme.color.white},
      }}
    >
      <Stack.Screen
        name={TimesheetRoutes.MAIN}
        component={Main}
        options={{header: () => <BaseHeader title={t('Timesheet')} headerRight={ExportTimesheetButton} />}}
      />
      {timecardScreens(Stack, t, TimesheetRoutes)}
      {leaveScreens(Stack, t, TimesheetRoutes)}
      {screens.map(({name, component, title, headerRight}) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={{header: () => <BaseHeader backButtonPresent title={t(title)} headerRight={headerRight} />}}
        />
      ))}
    </Stack.Navigator>
  );
};
