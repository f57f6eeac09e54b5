import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useGoBack} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {FullPageLoader, LoaderTitle} from '@/common/placeholders/FullPageLoader';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {AUTH_STATES} from '@/store/auth/authState';
import {sltAuthState} from '@/store/auth/selectors';
import {recordAuthStep} from '@/store/auth/trackers';
import type {Dispatch} from '@/store/storeAccess';
import {EmailLinkLoginForm} from '../components/EmailLinkLoginForm';
import {EnterCode} from '../components/EnterCode';

/** Waits until the one-time code has been sent, and asks for it. If it can't be sent, offers a sign-in by e-mail. */
export const SignInLoader = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const goBack = useGoBack();
  const state = useTypedSelector(sltAuthState);
  useEffect(() => {
    // a user who asks for no code after all chooses anew how to sign in
    if (state === AUTH_STATES.NO_AUTH) goBack();
  }, [state, goBack]);
  useEffect(() => {
    if (state === AUTH_STATES.LOGGED_IN) dispatch(recordAuthStep('OtpCodeInput', 'User Authentication Success'));
  }, [dispatch, state]);

  if (state === AUTH_STATES.SMS_SENT || state === AUTH_STATES.ERROR_INCORRECT_OTP) return <EnterCode />;
  if (state === AUTH_STATES.ERROR_TOO_MANY_REQUESTS || state === AUTH_STATES.UNKNOWN_ERROR) {
    const [title, text] =
      state === AUTH_STATES.UNKNOWN_ERROR
        ? [t('Unable to login using phone number'), t('Please use email link login instead.')]
        : [
            t('Oops too many request'),
            t('This device has requested for too many SMS one-time passwords. Please use email link login instead.'),
          ];
    return (
      <EmailLinkLoginForm>
        <Typography.Subheader role="heading" color={theme.color.navy}>
          {title}
        </Typography.Subheader>
        <Typography.BodyL>{text}</Typography.BodyL>
      </EmailLinkLoginForm>
    );
  }
  return (
    <FullPageLoader>
      <LoaderTitle>{t('Verifying...')}</LoaderTitle>
    </FullPageLoader>
  );
};
