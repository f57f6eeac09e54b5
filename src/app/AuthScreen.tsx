import {StyleSheet, View} from 'react-native';
import {useEmailLinkVerification} from '@/auth/components/emailLinkHooks';
import {theme} from '@/common/theme';
import {PhoneVerifierView} from '@/platform/views/PhoneVerifierView';
import {AuthStack} from './stacks';

/** Signs somebody in. */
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
