import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useNavigate, useScreenParams} from '@/common/hooks/navigation';
import {EmailUnknown} from '@/common/pictures/EmailUnknown';
import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {Text} from '@/common/Text';
import {messageOf} from '@/core/apiError';
import {notify} from '@/core/notify';
import {showToast} from '@/core/toast';
import {identity} from '@/platform/services/identity';
import {storage} from '@/platform/storage';
import {authResetEmailLink} from '@/store/auth/actions';
import {EMAIL_LINK_LOGIN_STORAGE_KEY} from '@/store/auth/session';
import {isErrorWithCode, isRefusal} from '@/store/auth/signIn';
import {AuthRoutes} from '@/store/navigation/routes';
import {SignInMessage} from '../components/SignInMessage';

/** Signs in with a link from an e-mail. The link goes into no error report: whoever found it there could sign in. */
export const EmailLinkVerification = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const dispatch = useDispatch();
  const params = useScreenParams(AuthRoutes.EMAIL_LINK_VERIFICATION);
  const url = params?.url;
  const [errorType, setErrorType] = useState<EmailLinkErrorType>();

  const verify = useCallback(async () => {
    if (!url) return navigate(AuthRoutes.SPLASH);
    const email = await storage.get(EMAIL_LINK_LOGIN_STORAGE_KEY);
    if (!email) {
      report('Email link opened on different device');
      setErrorType('INVALID_LINK');
    } else {
      try {
        await identity.signInWithEmailLink(email, url);
        await storage.remove(EMAIL_LINK_LOGIN_STORAGE_KEY);
      } catch (error) {
        report(error, email);
        if (isRefusal(error)) setErrorType(errorTypeOf(error));
        else {
          // the link is still good: it can be opened again
          showToast(messageOf(error));
          navigate(AuthRoutes.SPLASH);
        }
      }
    }
    dispatch(authResetEmailLink());
  }, [dispatch, navigate, url]);
  useFocusEffect(
    useCallback(() => {
      void verify();
    }, [verify]),
  );

  if (!errorType) return <FullPageLoader />;
  const {title, texts, subject} = errors[errorType];
  const contactSupport = () => navigate(AuthRoutes.CUSTOMER_SUPPORT, {emailSubject: t(subject)});
  return (
    <SignInMessage picture={EmailUnknown} title={t(title)}>
      {texts.map((text, index) => (
        <Text key={text}>
          {index ? '\n\n' : ''}
          <Trans
            t={t}
            i18nKey={text}
            components={{
              2: <Text role="link" style={{textDecorationLine: 'underline'}} onPress={contactSupport} />,
            }}
          />
        </Text>
      ))}
    </SignInMessage>
  );
};

/** The reasons why a link can't be used, and what the user reads then. */
const errors = {
  INVALID_LINK: {
    title: 'Oops! Invalid Magic Link',
    texts: [
      'Sorry, the magic link you clicked on is invalid.\nThis can happen if the link is malformed, already been used, or clicked on a different device.',
      "Please request a new one or log in with your phone number. If you're still stuck, <2>contact our support team</2> for help.",
    ],
    subject: 'Login attempt from invalid link',
  },
  EXPIRED_LINK: {
    title: 'Uh-oh! Your Magic Link is Expired',
    texts: [
      "Bummer! The magic link you clicked on is expired. Please request a new one or log in with your phone number. If you're still having issues, <2>contact our support team</2> for help.",
    ],
    subject: 'Login attempt from expired link',
  },
  USER_DISABLED: {
    title: 'Account is Deactivated',
    texts: [
      "Sorry, your account has been deactivated, so we can't send you a magic link. If this is a mistake, let us know by <2>contacting our support team.</2>",
    ],
    subject: 'Login attempt from a deactivated account',
  },
} as const;

type EmailLinkErrorType = keyof typeof errors;

const errorTypeOf = (error: unknown): EmailLinkErrorType => {
  const code = isErrorWithCode(error) ? error.code : '';
  if (code === 'auth/expired-action-code') return 'EXPIRED_LINK';
  return code === 'auth/user-disabled' ? 'USER_DISABLED' : 'INVALID_LINK';
};

const report = (error: unknown, email?: string) =>
  notify(error, {errorClass: 'AuthError', context: 'Email Link Login', ...(email && {metadata: {email}})});
