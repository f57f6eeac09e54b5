/*
 * Shows a greeting with the first name from the store and collects an e-mail address in local
 * state. Pressing NEXT puts that address together with the stored first and last name into
 * signUpInfo and hands it to the picture screen as a route parameter. Nothing is dispatched here,
 * so the typed address travels on through navigation alone.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {TextInput} from '@/common/forms/TextInput';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {OnBoardingBase} from '@/common/layout/OnBoardingBase';
import {ContactSupport} from '@/common/support/ContactSupport';
import {theme} from '@/common/theme';
import {sltCurrUserFullName} from '@/store/auth/selectors';
import {OnboardingRoutes} from '@/store/navigation/routes';

/** Greets the user by name, and asks for an e-mail address. */
export const NameInput = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {firstName, lastName} = useTypedSelector(sltCurrUserFullName);
  // Starts empty, which gives the button its DISABLED status. The first character typed turns it
  // to PRIMARY, and clearing the field disables it again.
  const [email, setEmail] = useState('');
  const goOn = () => navigate(OnboardingRoutes.UPLOAD_PROFILE_PIC, {signUpInfo: {firstName, lastName, email}});
  return (
    <KeyboardScreen style={styles.screen}>
      <OnBoardingBase
        hasHeader
        isShortSubText
        titleText={t('Hi there,\n{{firstName}}\n', {firstName})}
        text={t("Let's begin with your email 😀")}
        childrenStyle={styles.content}
      >
        <TextInput
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoComplete="email"
          autoCapitalize="none"
          placeholder={t('Email')}
          selectionColor={theme.color.turquoise}
          style={styles.email}
        />
        <RoundedButton text={t('NEXT')} status={email ? ButtonStatus.PRIMARY : ButtonStatus.DISABLED} onPress={goOn} />
        <ContactSupport />
      </OnBoardingBase>
    </KeyboardScreen>
  );
};

/**
 * These constants stand below the component that uses the styles. That works because the
 * component's body runs at render time, when the whole module has been evaluated.
 */
const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {paddingTop: 0, paddingBottom: 0, paddingHorizontal: 0},
  content: {alignItems: 'stretch', gap: spacing.large, paddingTop: spacing.medium},
  email: {borderBottomWidth: 1, borderColor: color.gray3, fontSize: fontSizes.mega, color: color.turquoise},
});
