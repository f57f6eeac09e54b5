import {createStackNavigator} from '@react-navigation/stack';
import {StyleSheet, View} from 'react-native';
import {BaseHeader} from '@/common/header';
import {PrivacyPolicyFull, TermsOfServicesFull} from '@/common/support/legalPages';
import {theme} from '@/common/theme';
import {PhoneVerifierView} from '@/platform/views/PhoneVerifierView';
import {AuthRoutes} from '@/store/navigation/routes';
import {useEmailLinkVerification} from '../components/emailLink';
import {CustomerSupport} from './CustomerSupport';
import {EmailLinkLogin} from './EmailLinkLogin';
import {EmailLinkVerification} from './EmailLinkVerification';
import {EnterEmail} from './EnterEmail';
import {EnterNumber} from './EnterNumber';
import {SignInLoader} from './SignInLoader';
import {SplashScreen} from './SplashScreen';

const Stack = createStackNavigator();

const noHeader = {headerShown: false};
const withHeader = {
  header: () => <BaseHeader backButtonPresent bottomBorder={false} />,
  cardStyle: {flex: 1, backgroundColor: theme.color.white},
};

const AuthStack = () => (
  <Stack.Navigator initialRouteName={AuthRoutes.SPLASH} screenOptions={withHeader}>
    <Stack.Screen name={AuthRoutes.SPLASH} component={SplashScreen} options={noHeader} />
    <Stack.Screen name={AuthRoutes.ENTERNUMBER} component={EnterNumber} options={noHeader} />
    <Stack.Screen name={AuthRoutes.SIGN_IN_LOADER} component={SignInLoader} />
    <Stack.Screen name={AuthRoutes.EMAIL_LINK_LOGIN} component={EmailLinkLogin} />
    <Stack.Screen name={AuthRoutes.EMAIL_LINK_VERIFICATION} component={EmailLinkVerification} />
    <Stack.Screen name={AuthRoutes.ENTEREMAIL} component={EnterEmail} options={noHeader} />
    <Stack.Screen name={AuthRoutes.CUSTOMER_SUPPORT} component={CustomerSupport} />
    <Stack.Screen name={AuthRoutes.TAC} component={TermsOfServicesFull} />
    <Stack.Screen name={AuthRoutes.PRIVACY} component={PrivacyPolicyFull} />
  </Stack.Navigator>
);

/** What somebody sees who is not signed in. */
export const AuthScreen = () => {
  // here, since a screen that lies below another one is frozen on phones
  useEmailLinkVerification();
  return (
    <View style={styles.screen}>
      <AuthStack />
      <PhoneVerifierView />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
