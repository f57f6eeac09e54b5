/*
 * Defines the two screens for setting up attendance, beginning with the choice of the method. That
 * first screen hides the stack's header, while the screen for shift times keeps it with its back
 * button.
 */
import {createStackNavigator} from '@react-navigation/stack';
import {BaseHeader} from '@/common/header';
import {theme} from '@/common/theme';
import {SectionSetupRoutes} from '@/store/navigation/routes';
import {AttendanceMethodPicker} from '../attendance/screens/AttendanceMethodPicker';
import {DailyShiftPicker} from '../attendance/screens/DailyShiftPicker';

/**
 * Has to be created outside the component, since a new navigator at each render would remount its
 * screens.
 */
const Stack = createStackNavigator();

/** What the person who signed a business up sees until its first section is set up. */
export const SectionSetupStack = () => (
  <Stack.Navigator
    initialRouteName={SectionSetupRoutes.ONBOARD_ATTENDANCE_METHOD}
    screenOptions={{
      header: () => <BaseHeader backButtonPresent />,
      cardStyle: {flex: 1, backgroundColor: theme.color.white},
    }}
  >
    <Stack.Screen
      name={SectionSetupRoutes.ONBOARD_ATTENDANCE_METHOD}
      component={AttendanceMethodPicker}
      options={{headerShown: false}}
    />
    <Stack.Screen name={SectionSetupRoutes.ONBOARD_FIXED_SHIFT_TIMING} component={DailyShiftPicker} />
  </Stack.Navigator>
);
