import {StyleSheet, View} from 'react-native';
import {useEmailLinkVerification} from '@/auth/components/emailLinkHooks';
import {theme} from '@/common/theme';
import {PhoneVerifierView} from '@/platform/views/PhoneVerifierView';
import {AuthStack} from './stacks';

/** The sign-in screens, and the verifier that checks people before a code is sent to their phone. */
export const AuthScreen = () => {
  // here and not in one of the screens, since phones freeze a screen while another one covers it
  useEmailLinkVerification();
  return (
    <View style={styles.screen}>
      <AuthStack />
      <PhoneVerifierView />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
