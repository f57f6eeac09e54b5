import {useState, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {TextInput} from '@/common/forms/TextInput';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {EmailSent} from '@/common/pictures/EmailSent';
import {EmailUnknown} from '@/common/pictures/EmailUnknown';
import {FullPageLoader, LoaderTitle} from '@/common/placeholders/FullPageLoader';
import {theme} from '@/common/theme';
import {getErrorMsg, messageOf} from '@/core/apiError';
import {named, type ValueOf} from '@/core/named';
import {notify} from '@/core/notify';
import {showToast} from '@/core/toast';
import {storage} from '@/platform/storage';
import {sendLoginEmail} from '@/store/auth/authApi';
import {EMAIL_LINK_LOGIN_STORAGE_KEY} from '@/store/auth/session';
import {isSignInRefused} from '@/store/auth/signIn';
import {recordAuthStep} from '@/store/auth/trackers';
import type {Dispatch} from '@/store/storeAccess';
import {SignInMessage} from './SignInMessage';

const EmailLinkLoginFormState = named(
  'DEFAULT',
  'LOADING',
  'SUCCESS',
  'EMAIL_NOT_REGISTERED_ERROR',
  'LOCAL_STORAGE_ERROR',
);

const RUN = String.raw`[^<>()[\].,;:\s@"]+`;
const ADDRESS = new RegExp(String.raw`^(${RUN}(\.${RUN})*|".+")@(${RUN}\.)+[^<>()[\].,;:\s@"]{2,}$`, 'i');
const isEmailValid = (text: string) => ADDRESS.test(text);

/**
 * Asks for an e-mail address, and has a link sent there that signs in. The phone remembers the address: the link works
 * only together with it.
 */
export const EmailLinkLoginForm = ({children}: {children?: ReactNode}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const [email, setEmail] = useState('');
  const [state, setState] = useState<ValueOf<typeof EmailLinkLoginFormState>>(EmailLinkLoginFormState.DEFAULT);

  const submit = async () => {
    setState(EmailLinkLoginFormState.LOADING);
    try {
      await sendLoginEmail(email);
    } catch (error) {
      // the service has not refused the address: the user can try again
      if (!isSignInRefused(error)) {
        showToast(messageOf(error));
        return setState(EmailLinkLoginFormState.DEFAULT);
      }
      const data = {email, error: getErrorMsg(error)};
      dispatch(recordAuthStep('EmailLinkLoginForm', 'Email Link Login not sent successfully', data));
      return setState(EmailLinkLoginFormState.EMAIL_NOT_REGISTERED_ERROR);
    }
    try {
      await storage.set(EMAIL_LINK_LOGIN_STORAGE_KEY, email);
    } catch (error) {
      notify(error, {errorClass: 'AuthError', context: 'Email Link Login', metadata: {email}});
      return setState(EmailLinkLoginFormState.LOCAL_STORAGE_ERROR);
    }
    dispatch(recordAuthStep('EmailLinkLoginForm', 'Email Link Login sent successfully'));
    return setState(EmailLinkLoginFormState.SUCCESS);
  };

  switch (state) {
    case EmailLinkLoginFormState.LOADING:
      return (
        <FullPageLoader>
          <LoaderTitle>{t('Sending...')}</LoaderTitle>
        </FullPageLoader>
      );
    case EmailLinkLoginFormState.SUCCESS:
      return (
        <SignInMessage picture={EmailSent}>
          {t(
            'To log in, please check your email and click the secure link we sent you. Note that this email address was provided during onboarding.',
          )}
        </SignInMessage>
      );
    case EmailLinkLoginFormState.EMAIL_NOT_REGISTERED_ERROR:
      return (
        <SignInMessage picture={EmailUnknown} title={t('Oops! Email is Not Registered')}>
          {t(
            "We're sorry, we don't have an email address registered for this phone number.\n\nPlease contact your manager and ask them to register your email address in the app. Once your email is registered, you can continue with the login flow.",
          )}
        </SignInMessage>
      );
    case EmailLinkLoginFormState.LOCAL_STORAGE_ERROR:
      return (
        <SignInMessage picture={EmailUnknown}>
          {t('Unable to store email to local storage, please contact Rostiva for assistance.')}
        </SignInMessage>
      );
    default:
      return (
        <KeyboardScreen>
          {children}
          <TextInput
            value={email}
            onChangeText={setEmail}
            keyboardType="email-address"
            autoComplete="email"
            autoCorrect={false}
            autoCapitalize="none"
            placeholder={t('Enter your email')}
            style={{borderBottomWidth: 1, borderColor: theme.color.gray3, fontSize: theme.fontSizes.kilo}}
          />
          <RoundedButton text={t('Get login link')} disabled={!isEmailValid(email)} onPress={() => void submit()} />
        </KeyboardScreen>
      );
  }
};
