import {useEffect, useEffectEvent, useState} from 'react';
import {Trans, useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {EmailUnknown} from '@/common/pictures/EmailUnknown';
import {FullPageLoader} from '@/common/placeholders/FullPageLoader';
import {NotLoaded} from '@/common/placeholders/NotLoaded';
import {Text} from '@/common/Text';
import {messageOf} from '@/core/apiError';
import {notify} from '@/core/notify';
import {identity} from '@/platform/services/identity';
import {storage} from '@/platform/storage';
import {authAttemptEmailLink, authResetEmailLink} from '@/store/auth/actions';
import {sltEmailLinkUrl} from '@/store/auth/selectors';
import {EMAIL_LINK_LOGIN_STORAGE_KEY} from '@/store/auth/session';
import {isErrorWithCode, isSignInRefused} from '@/store/auth/signIn';
import {AuthRoutes} from '@/store/navigation/routes';
import {SignInMessage} from '../components/SignInMessage';

/**
 * Signs in with the link from an e-mail that the store holds. The link goes into no error report: whoever found it there
 * could sign in.
 */
export const EmailLinkVerification = () => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const dispatch = useDispatch();
  const link = useTypedSelector(sltEmailLinkUrl);
  const [errorType, setErrorType] = useState<EmailLinkErrorType>();
  const [unchecked, setUnchecked] = useState<{url: string; text: string}>();

  const verify = useEffectEvent(async (url: string) => {
    setErrorType(undefined);
    setUnchecked(undefined);
    const email = await storage.get(EMAIL_LINK_LOGIN_STORAGE_KEY);
    if (!email) {
      report('Email link opened on different device');
      setErrorType('INVALID_LINK');
    } else {
      try {
        await identity.signInWithEmailLink(email, url);
      } catch (error) {
        report(error, email);
        if (isSignInRefused(error)) setErrorType(errorTypeOf(error));
        // the link is still good
        else setUnchecked({url, text: messageOf(error)});
      }
    }
    // so that the same link can be opened again
    dispatch(authResetEmailLink());
  });
  useEffect(() => {
    if (link) void verify(link);
  }, [link]);

  if (unchecked) {
    return <NotLoaded text={unchecked.text} retry={() => dispatch(authAttemptEmailLink(unchecked.url))} />;
  }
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
              2: <Text style={{textDecorationLine: 'underline'}} onPress={contactSupport} />,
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
