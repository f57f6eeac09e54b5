import type {PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useEmailLinkVerification} from '@/auth/components/emailLinkHooks';
import {CloseButton} from '@/common/header/headerButtons';
import {theme} from '@/common/theme';
import {PhoneVerifierView} from '@/platform/views/PhoneVerifierView';
import {AuthStack} from './stacks';

const VerifierFrame = ({cancel, children}: PropsWithChildren<{cancel: () => void}>) => {
  const {top, bottom} = useSafeAreaInsets();
  return (
    <View style={[styles.verifier, {paddingTop: top, paddingBottom: bottom}]}>
      <View style={styles.close}>
        <CloseButton onPress={cancel} />
      </View>
      {children}
    </View>
  );
};

/** The sign-in screens, and the verifier that checks people before a code is sent to their phone. */
export const AuthScreen = () => {
  // here and not in one of the screens, since phones freeze a screen while another one covers it
  useEmailLinkVerification();
  return (
    <View style={styles.screen}>
      <AuthStack />
      <PhoneVerifierView Frame={VerifierFrame} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  verifier: {...StyleSheet.absoluteFill, backgroundColor: theme.color.white},
  close: {alignItems: 'flex-start', padding: theme.spacing.mini},
});
