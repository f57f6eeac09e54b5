import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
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
import {BaseHeader, HeaderWithArrow} from '@/common/header';
import {WebViewScreen} from '@/common/support/WebViewScreen';
import {theme} from '@/common/theme';
import {DailyHeader} from '@/daily/components/DailyHeader';
import {Daily} from '@/daily/screens/Daily';
import {EditAttendanceRequestPage} from '@/daily/screens/EditAttendanceRequestPage';
import {EngagementUserFeedbackForm} from '@/engagement/screens/EngagementUserFeedbackForm';
import {DailyRoutes} from '@/store/navigation/routes';
import {NotificationListComponent} from '@/wall/screens/Notifications';
import {leaveScreens} from './leaveScreens';
import {timecardScreens} from './timecardScreens';
import {wallScreens} from './wallScreens';

const Stack = createStackNavigator();

/** The day, and every screen that a clock action passes through. */
export const DailyStack = () => {
  const {t} = useTranslation();
  const titled = (title: string) => ({header: () => <BaseHeader backButtonPresent title={title} />});
  return (
    <Stack.Navigator
      initialRouteName={DailyRoutes.MAIN}
      screenOptions={{
        header: () => <BaseHeader backButtonPresent />,
        cardStyle: {flex: 1, backgroundColor: theme.color.white},
      }}
    >
      <Stack.Screen name={DailyRoutes.MAIN} component={Daily} options={{header: () => <DailyHeader />}} />
      <Stack.Screen
        name={DailyRoutes.NOTIFICATIONS}
        component={NotificationListComponent}
        options={{header: () => <BaseHeader backButtonPresent hasTabs title={t('Alerts')} />}}
      />
      <Stack.Screen name={DailyRoutes.PHOTO_CAPTURE} component={Capture} />
      <Stack.Screen name={DailyRoutes.PHOTO_CONFIRM} component={Confirm} />
      <Stack.Screen
        name={DailyRoutes.PHOTO_CONFIRM_TIMEOUT}
        component={Timeout}
        options={{header: () => <BaseHeader />, gestureEnabled: false}}
      />
      <Stack.Screen name={DailyRoutes.QR_CICO} component={CicoQR} />
      <Stack.Screen name={DailyRoutes.WIFI_CICO} component={CicoWifi} options={{headerShown: false}} />
      <Stack.Screen name={DailyRoutes.GPS_CICO} component={CicoGps} />
      <Stack.Screen name={DailyRoutes.GEOFENCE_CICO} component={CicoGeofenceScreen} />
      <Stack.Screen
        name={DailyRoutes.SPOOF_DETECTION}
        component={SpoofDetectionScreen}
        options={{headerShown: false}}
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
      <Stack.Screen
        name={DailyRoutes.DAILY_USER_FEEDBACK}
        component={EngagementUserFeedbackForm}
        options={{headerShown: false, gestureEnabled: false}}
      />
      <Stack.Screen
        name={DailyRoutes.EDIT_ATTENDANCE_REQUEST}
        component={EditAttendanceRequestPage}
        options={titled(t('Edit Attendance Request'))}
      />
      <Stack.Screen
        name={DailyRoutes.SHIFT_FIELD}
        component={ShiftFieldsContainer}
        options={titled(t('Shift Questions'))}
      />
      {wallScreens(Stack, t)}
      {timecardScreens(Stack, t, DailyRoutes)}
      {leaveScreens(Stack, t, DailyRoutes)}
    </Stack.Navigator>
  );
};
