import {useEffect, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch, useStore} from 'react-redux';
import {BUTTON_SIZES, Button} from '@/common/buttons/Button';
import {CloseButton} from '@/common/header/headerButtons';
import {useGoBack, useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {PhoneNumberInput} from '@/common/phone/PhoneNumberInput';
import {ContactSupport} from '@/common/support/ContactSupport';
import {setupIntercomForUnidentifiedUser} from '@/common/support/useIntercom';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {Findable} from '@/platform/views/Findable';
import {fetchCountryCode} from '@/store/app/actions';
import {sltIsZorvelPhoneNumberValidationEnabled} from '@/store/app/selectors';
import {authAttemptEnteredNumber, authFailure} from '@/store/auth/actions';
import {AUTH_STATES} from '@/store/auth/authState';
import {isValidNumberOrTestNumberWithCountryCode} from '@/store/auth/phoneNumbers';
import {onSendOtp} from '@/store/auth/signIn';
import {AuthRoutes} from '@/store/navigation/routes';
import type {RootState} from '@/store/rootReducer';
import type {Dispatch} from '@/store/storeAccess';

/** Whether there is a "+" and at least ten digits. This is all that is checked when the full check is switched off. */
const isLongEnough = (number: string) => /^\+\d{10,}$/.test(number);
/** If no code has been sent after so many milliseconds, analytics hears of a failure. */
const STUCK = 10_000;

/** Asks for the phone number to sign in with, and has a one-time code sent there. */
export const EnterNumber = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const dispatch = useDispatch<Dispatch>();
  const store = useStore<RootState>();
  const isChecked = useTypedSelector(sltIsZorvelPhoneNumberValidationEnabled);
  const [number, setNumber] = useState('');

  useEffect(() => {
    dispatch(fetchCountryCode.request());
    setupIntercomForUnidentifiedUser();
  }, [dispatch]);

  const isValid = isValidNumberOrTestNumberWithCountryCode(number);
  const send = () => {
    dispatch(authAttemptEnteredNumber(number));
    if (!(isChecked ? isValid : isLongEnough(number))) return;
    void dispatch(onSendOtp(number));
    setTimeout(() => {
      // a corrected number, or the phone's next user, has an attempt of its own
      const {state, phoneNumber} = store.getState().session.auth;
      if (state !== AUTH_STATES.VERIFYING || phoneNumber !== number) return;
      dispatch(authFailure(number, 'Stuck at Verifying Screen, likely no Google Play Services'));
    }, STUCK);
    navigate(AuthRoutes.SIGN_IN_LOADER);
  };

  return (
    <KeyboardScreen isBare>
      <View style={styles.close}>
        <CloseButton onPress={goBack} />
      </View>
      <Typography.Display role="heading">{t('Log In')}</Typography.Display>
      <Typography.BodyL>{t('To get started, enter your registered phone number.')}</Typography.BodyL>
      <PhoneNumberInput onChangeNumber={setNumber} />
      <Findable label="NextButton">
        <Button
          text={t('Next')}
          size={BUTTON_SIZES.MEDIUM}
          disabled={isChecked && !isValid}
          onPress={send}
          style={styles.next}
        />
      </Findable>
      <ContactSupport
        shouldAskForInfo
        prefilledMessage={t('Hi. I’m having an issue with entering my phone number to log into the app.')}
      />
      <Text style={styles.terms}>
        <Trans
          t={t}
          i18nKey="By signing up, you agree to the<1>Terms of Services </1>and <4>Privacy Policy</4>"
          components={{
            1: <Text style={styles.link} onPress={() => navigate(AuthRoutes.TAC)} />,
            4: <Text style={styles.link} onPress={() => navigate(AuthRoutes.PRIVACY)} />,
          }}
        />
      </Text>
    </KeyboardScreen>
  );
};

const styles = StyleSheet.create({
  close: {alignItems: 'flex-start', marginLeft: -theme.spacing.mini},
  next: {alignSelf: 'stretch', borderRadius: 8},
  terms: {marginTop: 'auto', textAlign: 'center', lineHeight: 28, color: theme.color.gray1},
  link: {fontFamily: theme.fontFamily.semiBold, color: theme.color.turquoise},
});
