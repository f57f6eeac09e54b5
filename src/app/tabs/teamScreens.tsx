import type {createStackNavigator} from '@react-navigation/stack';
import type {TFunction} from 'i18next';
import type {ComponentType} from 'react';
import {useTranslation} from 'react-i18next';
import {BaseHeader} from '@/common/header';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {SectionTag} from '@/common/info/SectionTag';
import {AirportUtilityInput} from '@/profile/wifi/screens/AirportUtilityInput';
import {TimeclockSettings} from '@/profile/wifi/screens/TimeclockSettings';
import {WifiSelect} from '@/profile/wifi/screens/WifiSelect';
import {WifiSetup} from '@/profile/wifi/screens/WifiSetup';
import {ProfileRoutes} from '@/store/navigation/routes';
import {sltCurrentSectionName} from '@/store/profile/sectionSelectors';
import {sltCurrOrgName} from '@/store/profile/selectors';
import {AddUsersComponent} from '@/team/screens/AddUsers';
import {ContactListContainer} from '@/team/screens/ContactListContainer';
import {EditEmployeeComponent} from '@/team/screens/EditEmployee';
import {MyTeam} from '@/team/screens/MyTeam';

const TeamHeader = () => {
  const {t} = useTranslation();
  return (
    <BaseHeader backButtonPresent testID="MyTeam" title={useTypedSelector(sltCurrOrgName) || t('Your Organisation')} />
  );
};
const AddUsersHeader = () => {
  const {t} = useTranslation();
  const section = useTypedSelector(sltCurrentSectionName);
  return <BaseHeader backButtonPresent testID="AddUsers" title={`${t('Add Staff To')} ${section}`} />;
};
const WifiSectionTag = () => <SectionTag clickable isWifiPage />;

/** The staff of a section, and the Wi-Fi networks that they clock in with. */
export const teamScreens = (Stack: ReturnType<typeof createStackNavigator>, t: TFunction) => {
  const titled = (title: string, headerRight?: ComponentType) => ({
    header: () => <BaseHeader backButtonPresent title={title} headerRight={headerRight} />,
  });
  return (
    <>
      <Stack.Screen name={ProfileRoutes.MY_TEAM} component={MyTeam} options={{header: () => <TeamHeader />}} />
      <Stack.Screen
        name={ProfileRoutes.ADD_USER}
        component={AddUsersComponent}
        options={{header: () => <AddUsersHeader />}}
      />
      <Stack.Screen
        name={ProfileRoutes.CONTACT_LIST}
        component={ContactListContainer}
        options={{
          header: () => <BaseHeader closeButtonPresent testID="ContactList" title={t('Select staff to add')} />,
        }}
      />
      <Stack.Screen
        name={ProfileRoutes.EDIT_EMPLOYEE}
        component={EditEmployeeComponent}
        options={({route}: {route: {params?: {name?: string}}}) => titled(route.params?.name ?? '')}
      />
      <Stack.Screen
        name={ProfileRoutes.SETTINGS_SECTION_TIMECLOCK}
        component={TimeclockSettings}
        options={titled(t('Section Wifi Settings'), WifiSectionTag)}
      />
      <Stack.Screen name={ProfileRoutes.WIFI_SETUP} component={WifiSetup} options={titled(t('Add Network'))} />
      <Stack.Screen name={ProfileRoutes.WIFI_SELECT} component={WifiSelect} options={titled(t('Add Network'))} />
      <Stack.Screen name={ProfileRoutes.AIRPORT_UTILITY_INPUT} component={AirportUtilityInput} />
    </>
  );
};
