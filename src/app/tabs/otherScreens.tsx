import type {createStackNavigator} from '@react-navigation/stack';
import type {TFunction} from 'i18next';
import {BaseHeader} from '@/common/header';
import {DiagnosticCamera} from '@/profile/diagnostics/screens/DiagnosticCamera';
import {DiagnosticScreen} from '@/profile/diagnostics/screens/DiagnosticScreen';
import {ReferAFriend} from '@/profile/screens/ReferAFriend';
import {ReferAFriendHelp} from '@/profile/screens/ReferAFriendHelp';
import {SyncCalendar} from '@/profile/screens/SyncCalendar';
import {ProfileRoutes} from '@/store/navigation/routes';

/** What the More tab lists under "Others", as far as it is everybody's own. */
export const otherScreens = (Stack: ReturnType<typeof createStackNavigator>, t: TFunction) => {
  const titled = (title: string) => ({header: () => <BaseHeader backButtonPresent title={title} />});
  return (
    <>
      <Stack.Screen
        name={ProfileRoutes.DIAGNOSTIC_TOOLS}
        component={DiagnosticScreen}
        options={titled(t('Diagnostic Tools'))}
      />
      <Stack.Screen
        name={ProfileRoutes.DIAGNOSTIC_CAMERA}
        component={DiagnosticCamera}
        options={titled(t('Test Camera'))}
      />
      <Stack.Screen
        name={ProfileRoutes.REFER_A_FRIEND}
        component={ReferAFriend}
        options={titled(t('Refer A Friend'))}
      />
      <Stack.Screen
        name={ProfileRoutes.REFER_A_FRIEND_HELP}
        component={ReferAFriendHelp}
        options={titled(t('Refer A Friend'))}
      />
      <Stack.Screen
        name={ProfileRoutes.SYNC_SHIFTS_TO_CALENDAR}
        component={SyncCalendar}
        options={titled(t('Sync Shifts to Calendar'))}
      />
    </>
  );
};
