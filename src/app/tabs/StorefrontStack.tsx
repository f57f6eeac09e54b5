/*
 * Builds the Store tab as a stack: the storefront itself comes first, then timecard and leave
 * screens from shared functions that receive this Stack and the tab's route names, then the
 * entries of a small table, and last the web view. Table entries share the standard header,
 * whereas the storefront and the web view bring their own.
 */
import {createStackNavigator} from '@react-navigation/stack';
import type {ComponentType} from 'react';
import {useTranslation} from 'react-i18next';
import {BaseHeader, HeaderWithArrow} from '@/common/header';
import {WebViewScreen} from '@/common/support/WebViewScreen';
import {theme} from '@/common/theme';
import {ShiftSlotDayOffTab} from '@/schedule/shifts/screens/ShiftSlotDayOffTab';
import {StoreFrontRoutes} from '@/store/navigation/routes';
import {StoreFrontHeader} from '@/storefront/components/StoreFrontHeader';
import {StoreFront} from '@/storefront/screens/StoreFront';
import {WorkMoreRequestApprovalScreen} from '@/timesheet/requests/screens/WorkMoreRequestApprovalScreen';
import {OrgTimesheetFC} from '@/timesheet/screens/OrgTimesheetFC';
import {NotificationListComponent} from '@/wall/screens/Notifications';
import {leaveScreens} from './leaveScreens';
import {routeDeleteButton} from './routeDeleteButton';
import {timecardScreens} from './timecardScreens';

const Stack = createStackNavigator();

/**
 * Fields other than name, component and title are spread onto BaseHeader as props. A field added
 * here therefore reaches the header without further code, and has to be one that BaseHeader takes.
 */
interface StorefrontScreen {
  name: string;
  component: ComponentType;
  /** In English: it is translated when shown. */
  title?: string;
  headerRight?: ComponentType;
  hasTabs?: boolean;
}

/** One line a screen. */
const screens: readonly StorefrontScreen[] = [
  {name: StoreFrontRoutes.NOTIFICATIONS, component: NotificationListComponent, title: 'Alerts', hasTabs: true},
  {name: StoreFrontRoutes.TIMESHEET, component: OrgTimesheetFC},
  {
    name: StoreFrontRoutes.SHIFTSLOT_DAYOFF_TAB,
    component: ShiftSlotDayOffTab,
    title: 'Edit Slot Time',
    headerRight: routeDeleteButton('deleteHandler', {isAlwaysShown: true}),
  },
  {
    name: StoreFrontRoutes.STOREFRONT_APPROVE_WORK_MORE_REQUEST,
    component: WorkMoreRequestApprovalScreen,
    title: 'Accept Work More Request?',
  },
];

/** The Store tab and what it leads to. */
export const StoreFrontStack = () => {
  const {t} = useTranslation();
  // `screenOptions` sets no header, so a screen added to this stack without one gets the library's
  // default header, not BaseHeader.
  return (
    <Stack.Navigator
      initialRouteName={StoreFrontRoutes.STOREFRONT}
      screenOptions={{cardStyle: {flex: 1, backgroundColor: theme.color.white}}}
    >
      <Stack.Screen
        name={StoreFrontRoutes.STOREFRONT}
        component={StoreFront}
        options={{header: () => <StoreFrontHeader />}}
      />
      {timecardScreens(Stack, t, StoreFrontRoutes)}
      {leaveScreens(Stack, t, StoreFrontRoutes)}
      {screens.map(({name, component, title, ...header}) => (
        <Stack.Screen
          key={name}
          name={name}
          component={component}
          options={{header: () => <BaseHeader backButtonPresent title={title && t(title)} {...header} />}}
        />
      ))}
      <Stack.Screen
        name={StoreFrontRoutes.WEBVIEW}
        component={WebViewScreen}
        options={({route}) => {
          // Absent params become {}, and an absent title becomes ''. The `title &&` below then
          // skips t, so no empty key is looked up.
          const {title = ''} = (route.params ?? {}) as {title?: string};
          return {header: () => <HeaderWithArrow backButtonPresent title={title && t(title)} />};
        }}
      />
    </Stack.Navigator>
  );
};
