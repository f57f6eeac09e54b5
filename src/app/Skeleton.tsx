import {useEffect} from 'react';
import {StatusBar, StyleSheet, View} from 'react-native';
import {MenuProvider} from 'react-native-popup-menu';
import {useDispatch} from 'react-redux';
import {useEmailLinkLoginListener} from '@/auth/components/emailLinkHooks';
import {useRefreshTokenOnForeground} from '@/auth/components/useRefreshTokenOnForeground';
import {SessionRestoringLoader} from '@/auth/screens/SessionRestoringLoader';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {theme} from '@/common/theme';
import i18n from '@/core/i18n';
import {noop} from '@/core/values';
import {hasGoogleServices, hasHuaweiServices} from '@/platform/device';
import {updateGmsSetting, updateHmsSetting} from '@/store/app/device';
import {sltPreAuthLanguage} from '@/store/app/selectors';
import {sltIsIncompleteSignUp, sltIsLoggedIn, sltIsSessionRestoring} from '@/store/auth/selectors';
import {sltUserLanguageCode} from '@/store/profile/userSettingSelectors';
import {AuthScreen} from './AuthScreen';
import {Main} from './Main';
import {OnboardStack} from './stacks';

const useDeviceServices = () => {
  const dispatch = useDispatch();
  useEffect(() => {
    hasHuaweiServices().then(answer => dispatch(updateHmsSetting(answer)), noop);
    hasGoogleServices().then(answer => dispatch(updateGmsSetting(answer)), noop);
  }, [dispatch]);
};

const useOwnLanguage = () => {
  // a language that was picked before the sign-in is being saved to the settings, and stays until then
  const languageCode = useTypedSelector(state => (sltPreAuthLanguage(state) ? null : sltUserLanguageCode(state)));
  useEffect(() => {
    if (languageCode && languageCode !== i18n.language) void i18n.changeLanguage(languageCode);
  }, [languageCode]);
};

const Screen = () => {
  const isRestoring = useTypedSelector(sltIsSessionRestoring);
  const isLoggedIn = useTypedSelector(sltIsLoggedIn);
  const isIncomplete = useTypedSelector(sltIsIncompleteSignUp);
  if (isRestoring) return <SessionRestoringLoader />;
  if (!isLoggedIn) return <AuthScreen />;
  return <MenuProvider>{isIncomplete ? <OnboardStack /> : <Main />}</MenuProvider>;
};

/** Shows the sign-in or the app, depending on the session, which it follows as long as the app runs. */
export const Skeleton = () => {
  useRefreshTokenOnForeground();
  useDeviceServices();
  useOwnLanguage();
  useEmailLinkLoginListener();
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="dark-content" backgroundColor={theme.color.white} />
      <Screen />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
