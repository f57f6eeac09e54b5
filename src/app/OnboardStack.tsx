import {createStackNavigator} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {BaseHeader} from '@/common/header';
import {PrivacyPolicyFull, TermsOfServicesFull} from '@/common/support/legalPages';
import {theme} from '@/common/theme';
import {FinishSetup} from '@/onboarding/screens/FinishSetup';
import {NameInput} from '@/onboarding/screens/NameInput';
import {OnboardingAddStaff} from '@/onboarding/screens/OnboardingAddStaff';
import {PrivacyPolicy} from '@/onboarding/screens/PrivacyPolicy';
import {TermsOfServices} from '@/onboarding/screens/TermsOfServices';
import {UploadProfilePic} from '@/onboarding/screens/UploadProfilePic';
import {OnboardingRoutes} from '@/store/navigation/routes';
import {ContactListContainer} from '@/team/screens/ContactListContainer';

const Stack = createStackNavigator();
const noHeader = {headerShown: false};

/** What everybody passes once before they use the app. */
export const OnboardStack = () => {
  const {t} = useTranslation();
  return (
    <Stack.Navigator
      initialRouteName={OnboardingRoutes.TERMS_OF_SERVICES}
      screenOptions={{
        header: () => <BaseHeader backButtonPresent bottomBorder={false} />,
        cardStyle: {flex: 1, backgroundColor: theme.color.white},
      }}
    >
      <Stack.Screen name={OnboardingRoutes.TERMS_OF_SERVICES} component={TermsOfServices} options={noHeader} />
      <Stack.Screen name={OnboardingRoutes.TERMS_OF_SERVICES_FULL} component={TermsOfServicesFull} />
      <Stack.Screen name={OnboardingRoutes.PRIVACY_POLICY} component={PrivacyPolicy} options={noHeader} />
      <Stack.Screen name={OnboardingRoutes.PRIVACY_POLICY_FULL} component={PrivacyPolicyFull} />
      <Stack.Screen name={OnboardingRoutes.NAME_INPUT} component={NameInput} />
      <Stack.Screen name={OnboardingRoutes.UPLOAD_PROFILE_PIC} component={UploadProfilePic} />
      <Stack.Screen name={OnboardingRoutes.ADD_STAFF} component={OnboardingAddStaff} />
      <Stack.Screen
        name={OnboardingRoutes.CONTACT_LIST}
        component={ContactListContainer}
        options={{header: () => <BaseHeader closeButtonPresent title={t('Select staff to add')} />}}
      />
      <Stack.Screen
        name={OnboardingRoutes.FINISH_SETUP}
        component={FinishSetup}
        options={{...noHeader, gestureEnabled: false}}
      />
    </Stack.Navigator>
  );
};
