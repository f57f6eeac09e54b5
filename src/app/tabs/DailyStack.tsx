import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {CicoBreakSuccess} from '../../cico/screens/success/CicoBreakSuccess';
import {ClockSuccess} from '../../cico/screens/success/ClockSuccess';
import {BaseHeader, HeaderWithArrow} from '../../common/header';
import {WebViewScreen} from '../../common/support/WebViewScreen';
import {theme} from '../../common/theme';
import {DailyRoutes, WallRoutes} from '../../core/routes';
import {DailyHeader} from '../../daily/components/DailyHeader';
import {Daily} from '../../daily/screens/Daily';
import {NotificationListComponent} from '../../wall/screens/Notifications';
import {ComingScreen} from '../ComingScreen';

const Stack = createStackNavigator();

/** Screens of the day whose features are yet to come, with their titles. */
const coming: Record<string, string> = {
  [DailyRoutes.MANAGE_LEAVE_APP]: 'Leave Request',
  [DailyRoutes.EDIT_LEAVE_DAYS]: 'Edit Leave Days',
  [DailyRoutes.MANAGE_CLOCK_REQUEST]: 'Clock In Request',
  [DailyRoutes.EDIT_ATTENDANCE_REQUEST]: 'Edit Attendance Request',
  [DailyRoutes.PHOTO_CAPTURE]: '',
  [DailyRoutes.GPS_CICO]: 'Confirm',
  [DailyRoutes.WIFI_CICO]: '',
  [DailyRoutes.QR_CICO]: '',
  [DailyRoutes.GEOFENCE_CICO]: '',
  [DailyRoutes.SHIFT_FIELD]: 'Shift Questions',
  [WallRoutes.WALL]: 'Wall',
};

/** The day, and every screen that a clock action passes through. */
export const DailyStack = () => {
  const {t} = useTranslation();
  const titled = (title: string) => ({header: () => <BaseHeader backButtonPresent title={title} />});
  return (
    <Stack.Navigator
      initialRouteName={DailyRoutes.MAIN}
      screenOptions={{header: () => <BaseHeader backButtonPresent />, cardStyle: {backgroundColor: theme.color.white}}}
    >
      <Stack.Screen name={DailyRoutes.MAIN} component={Daily} options={{header: () => <DailyHeader />}} />
      <Stack.Screen
        name={DailyRoutes.NOTIFICATIONS}
        component={NotificationListComponent}
        options={{header: () => <BaseHeader backButtonPresent hasTabs title={t('Alerts')} />}}
      />
      <Stack.Screen name={DailyRoutes.CLOCKSUCCESS} component={ClockSuccess} options={{headerShown: false}} />
      <Stack.Screen name={DailyRoutes.BREAKSUCCESS} component={CicoBreakSuccess} options={{headerShown: false}} />
      <Stack.Screen
        name={DailyRoutes.WEBVIEW}
        component={WebViewScreen}
        options={({route}) => {
          const {title = ''} = (route.params ?? {}) as {title?: string};
          return {header: () => <HeaderWithArrow backButtonPresent title={title && t(title)} />};
        }}
      />
      {Object.entries(coming).map(([name, title]) => (
        <Stack.Screen key={name} name={name} component={ComingScreen} options={titled(title && t(title))} />
      ))}
    </Stack.Navigator>
  );
};
