import {useEffect, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {Bold} from '@/common/Bold';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ContactSupport} from '@/common/support/ContactSupport';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {sltInputPhoneNumber} from '@/store/auth/selectors';
import {onSendOtp} from '@/store/auth/signIn';
import {recordAuthStep} from '@/store/auth/trackers';
import type {Dispatch} from '@/store/storeAccess';

interface AlternativeLoginOtpProps {
  /** The number of seconds in which the code should arrive. */
  countdown: number;
  handleEmailLogin: () => void;
}

/** Counts down by the clock, so that time during which the app is in the background counts too. */
const useSecondsLeft = (countdown: number) => {
  const [start] = useState(() => Date.now());
  const [now, setNow] = useState(start);
  const left = Math.max(0, countdown - Math.floor((now - start) / 1000));
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isOver]);
  useOnAppForeground(() => setNow(Date.now()));
  return left;
};

/** Counts down to the arrival of the code. When the time is up, offers a new code, a sign-in by e-mail, and help. */
export const AlternativeLoginOtp = ({countdown, handleEmailLogin}: AlternativeLoginOtpProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const phoneNumber = useTypedSelector(sltInputPhoneNumber) ?? '';
  const countdownTimer = useSecondsLeft(countdown);
  const isOver = countdownTimer === 0;
  useEffect(() => {
    if (isOver) dispatch(recordAuthStep('AlternativeLoginOtp', 'Countdown completed since last OTP sent'));
  }, [dispatch, isOver]);

  // While a new code is being sent, a loader replaces this panel. Then the panel is back with a new countdown.
  const resend = () => {
    dispatch(recordAuthStep('AlternativeLoginOtp', 'Click Resend OTP button'));
    void dispatch(onSendOtp(phoneNumber));
  };

  return (
    <View style={styles.panel}>
      <Typography.BodyM style={styles.text}>
        <Trans
          t={t}
          i18nKey={
            'Your PIN OTP should arrive within <2>{{countdownTimer}} sec</2>.\nPlease check your WhatsApp or SMS inbox.'
          }
          values={{countdownTimer}}
          components={{2: <Bold />}}
        />
      </Typography.BodyM>
      {isOver && (
        <>
          <Typography.BodyM style={styles.text}>
            {t(
              "Haven't received your OTP yet? You can either click 'Resend OTP' or use our email login option to access your account.",
            )}
          </Typography.BodyM>
          <RoundedButton text={t('Resend OTP')} onPress={resend} />
          <Text>{t('OR')}</Text>
          <RoundedButton status={ButtonStatus.SECONDARY} text={t('Login with Email')} onPress={handleEmailLogin} />
          <ContactSupport
            prefilledMessage={t('Hi! I did not receive my OTP. My phone number is {{phoneNumber}}', {phoneNumber})}
          />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  panel: {alignItems: 'center', gap: theme.spacing.mini},
  text: {textAlign: 'center'},
});
