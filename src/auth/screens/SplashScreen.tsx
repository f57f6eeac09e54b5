import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View, useWindowDimensions} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {BUTTON_STYLES, Button} from '@/common/buttons/Button';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Logo} from '@/common/pictures/Logo';
import {Welcome} from '@/common/pictures/Welcome';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {track} from '@/core/analytics';
import {SIGNUP_URL} from '@/core/webPages';
import {openAddress} from '@/platform/links';
import {getPlatform} from '@/platform/platform';
import {fetchLanguages, fetchUnauthenticatedAppFlags} from '@/store/app/actions';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltLanguagesSortedByOrder} from '@/store/app/selectors';
import {AuthRoutes} from '@/store/navigation/routes';

/** The first screen for users who are not signed in. They choose a language here, and go on to sign in. */
export const SplashScreen = () => {
  const {t, i18n} = useTranslation();
  const navigate = useNavigate();
  const dispatch = useDispatch();
  const {top, bottom} = useSafeAreaInsets();
  const {height} = useWindowDimensions();
  const languages = useTypedSelector(sltLanguagesSortedByOrder);
  // a phone in zh-HK shows the table zh-TW
  const [language] = i18n.languages.flatMap(tag => languages.find(({code}) => code === tag) ?? []);

  useEffect(() => {
    dispatch(fetchLanguages.request());
    dispatch(fetchUnauthenticatedAppFlags.request());
  }, [dispatch]);

  const signIn = () => navigate(AuthRoutes.ENTERNUMBER);
  const signUp = () => {
    track('Set Up New Business Button Pressed');
    void openAddress(SIGNUP_URL);
  };
  const chooseLanguage = () => {
    // the first attempt to load them fails when the app starts without network
    if (!languages.length) dispatch(fetchLanguages.request());
    dispatch(showModalAction(ModalTypes.SELECT_LANGUAGE_MODAL, {selectedLanguageCode: language?.code}));
  };

  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={[styles.top, {paddingTop: top + theme.spacing.mini}]}>
        <Button
          text={language?.name ?? ''}
          type={BUTTON_STYLES.SECONDARY}
          iconRight="chevron-down"
          accessibilityLabel={t('Select language')}
          aria-valuetext={language?.name}
          onPress={chooseLanguage}
          style={styles.language}
        />
        <Logo size={56} />
        <Typography.Subheader color={theme.color.navy} style={styles.centred}>
          {t('Manage your staff from anywhere')}
        </Typography.Subheader>
        <Welcome size={Math.min(280, height / 3)} />
        <Typography.BodyS style={styles.centred}>
          {t('Trusted and loved by thousands of users across Singapore, Malaysia, Vietnam, Indonesia, Brunei & more!')}
        </Typography.BodyS>
      </ScrollView>
      <View style={[styles.bottom, {paddingBottom: bottom + theme.spacing.small}]}>
        {getPlatform() === 'android' && (
          <Button
            text={t('Set up new business')}
            accessibilityLabel={t('Set up new business')}
            onPress={signUp}
            style={styles.button}
          />
        )}
        <Button
          text={t('Join existing team')}
          type={BUTTON_STYLES.SECONDARY}
          accessibilityLabel={t('Join existing team')}
          onPress={signIn}
          style={styles.button}
        />
        <View style={styles.logIn}>
          <Text>{t('Have an account? ')}</Text>
          <TextLink text={t('Log In')} onPress={signIn} />
        </View>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.teal2},
  top: {flexGrow: 1, alignItems: 'center', gap: theme.spacing.small, padding: theme.spacing.medium},
  language: {alignSelf: 'flex-end', borderWidth: 1, paddingHorizontal: theme.spacing.mini},
  centred: {textAlign: 'center'},
  bottom: {
    gap: theme.spacing.mini,
    paddingTop: theme.spacing.medium,
    paddingHorizontal: theme.spacing.medium,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: theme.color.white,
  },
  button: {minHeight: 50, borderRadius: 8},
  logIn: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 4},
});
