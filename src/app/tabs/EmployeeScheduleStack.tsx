import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {BaseHeader, type BaseHeaderProps} from '@/common/header/BaseHeader';
import {theme} from '@/common/theme';
import {AddDayOffApplicationContainer} from '@/leave/screens/AddDayOffApplication';
import {ApplicationDayTypeBreakdown} from '@/leave/screens/ApplicationDayTypeBreakdown';
import {ScheduleHeader} from '@/schedule/employee/components/ScheduleHeader';
import {AddDayAvailabilityScreen} from '@/schedule/employee/screens/AddDayAvailabilityScreen';
import {ScheduleRootComponent} from '@/schedule/employee/screens/ScheduleRootComponent';
import {DeleteAvailabilityButton, StaffEditAvailability} from '@/schedule/employee/screens/StaffEditAvailability';
import {EmployeeScheduleRoutes} from '@/store/navigation/routes';
import {NotificationListComponent} from '@/wall/screens/Notifications';

const Stack = createStackNavigator();

/** The Schedule tab of those who manage nobody's schedule. */
export const EmployeeScheduleStack = () => {
  const {t} = useTranslation();
  const headed = (properties: BaseHeaderProps) => ({header: () => <BaseHeader backButtonPresent {...properties} />});
  return (
    <Stack.Navigator
      initialRouteName={EmployeeScheduleRoutes.EMPSCHED_ROOT}
      screenOptions={{...headed({}), cardStyle: {flex: 1, backgroundColor: theme.color.white}}}
    >
      <Stack.Screen
        name={EmployeeScheduleRoutes.EMPSCHED_ROOT}
        component={ScheduleRootComponent}
        options={{header: () => <ScheduleHeader />}}
      />
      <Stack.Screen
        name={EmployeeScheduleRoutes.EMPSCHED_NOTIFICATIONS}
        component={NotificationListComponent}
        options={headed({title: t('Alerts'), hasTabs: true, testID: 'NotificationList'})}
      />
      <Stack.Screen
        name={EmployeeScheduleRoutes.EMPSCHED_ADD_AVAILABILITY_PAGE}
        component={AddDayAvailabilityScreen}
        options={headed({title: t('I want to work on')})}
      />
      <Stack.Screen
        name={EmployeeScheduleRoutes.EMPSCHED_STAFF_EDIT_AVAILABILITY}
        component={StaffEditAvailability}
        options={headed({title: t('Edit Availability'), headerRight: DeleteAvailabilityButton})}
      />
      <Stack.Screen
        name={EmployeeScheduleRoutes.EMPSCHED_ADD_DAY_OFF_APPLICATION}
        component={AddDayOffApplicationContainer}
        options={headed({title: t('Add Leave'), testID: 'AddLeaveApplication'})}
      />
      <Stack.Screen
        name={EmployeeScheduleRoutes.EMPSCHED_APPLICATION_DAY_TYPE_BREAKDOWN}
        component={ApplicationDayTypeBreakdown}
        options={headed({title: t('Edit Leave Days')})}
      />
    </Stack.Navigator>
  );
};
