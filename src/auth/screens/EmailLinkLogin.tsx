import {useTranslation} from 'react-i18next';
import {useScreenTracking} from '@/common/hooks/focusEvents';
import {Typography} from '@/common/Typography';
import {TrackingEventTypes} from '@/core/analytics';
import {EmailLinkLoginForm} from '../components/EmailLinkLoginForm';

/** Lets users sign in by e-mail when their phone gets no code. */
export const EmailLinkLogin = () => {
  const {t} = useTranslation();
  useScreenTracking('Email Link Login', TrackingEventTypes.CRITICAL_FLOW_AUTH);
  return (
    <EmailLinkLoginForm>
      <Typography.BodyL>
        {t('To log in, please enter the email address associated with your account.')}
      </Typography.BodyL>
    </EmailLinkLoginForm>
  );
};
