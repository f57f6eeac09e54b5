/*
 * Shows a summary of the privacy policy and supplies the two ways on from it: to the full text, or
 * after acceptance to the name screen. Layout and buttons come from the shared base component.
 */
import {useNavigate} from '@/common/hooks/navigation';
import {OnboardingRoutes} from '@/store/navigation/routes';
import {ServiceAgreementsBase} from '../components/ServiceAgreementsBase';

/**
 * The line break after the opening backtick is part of the text, as are the empty lines between
 * the paragraphs.
 */
const SNIPPET = `
Rostiva publishes this policy so that you know how your personal data is handled. It follows the Personal Data Protection Act 2012 of Singapore.

By using the service you agree to what the policy describes.

It sets out which data is collected, what it is used for, who else receives it, and how you can see and correct it.`;

export const PrivacyPolicy = () => {
  const navigate = useNavigate();
  return (
    <ServiceAgreementsBase
      title="Privacy Policy"
      cardTtile="Privacy Policy (Effective on 14 Nov 2019)"
      snippet={SNIPPET}
      onReadMore={() => navigate(OnboardingRoutes.PRIVACY_POLICY_FULL)}
      onHandleAccept={() => navigate(OnboardingRoutes.NAME_INPUT)}
    />
  );
};
