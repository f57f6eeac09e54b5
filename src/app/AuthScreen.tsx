import {StyleSheet, View} from 'react-native';
import {useEmailLinkVerification} from '@/auth/components/emailLinkHooks';
import {theme} from '@/common/theme';
import {PhoneVerifierView} from '@/platform/views/PhoneVerifierView';
import {AuthStack} from './stacks';

/** The sign-in, with the verifier that it needs for phone numbers. */
export const AuthScreen = () => {
  // not in a screen of the stack: on phones a screen that lies below another one is frozen
  useEmailLinkVerification();
  return (
    <View style={styles.screen}>
      <AuthStack />
      <PhoneVerifierView />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
