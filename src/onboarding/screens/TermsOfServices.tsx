/*
 * Shows a summary of the terms and supplies the two ways on from it: to the full text, or after
 * acceptance to the privacy policy, which is the next step of the sign-up.
 */
import {useNavigate} from '@/common/hooks/navigation';
import {OnboardingRoutes} from '@/store/navigation/routes';
import {ServiceAgreementsBase} from '../components/ServiceAgreementsBase';

/**
 * Line breaks inside the backticks are kept, including the one at the very start.
 */
const SNIPPET = `
These terms are an agreement between you and Rostiva, which offers its services to businesses that work in shifts, and to the people who work there.

They cover the Rostiva app, the web application, and every other product and service that refers to them.`;

export const TermsOfServices = () => {
  const navigate = useNavigate();
  return (
    <ServiceAgreementsBase
      title="Terms Of Services"
      cardTtile="Terms of Service (Effective on 14 Nov 2019)"
      snippet={SNIPPET}
      onReadMore={() => navigate(OnboardingRoutes.TERMS_OF_SERVICES_FULL)}
      onHandleAccept={() => navigate(OnboardingRoutes.PRIVACY_POLICY)}
    />
  );
};
