import {CustomerSupport} from '@/auth/screens/CustomerSupport';
import {EmailLinkLogin} from '@/auth/screens/EmailLinkLogin';
import {EmailLinkVerification} from '@/auth/screens/EmailLinkVerification';
import {EnterEmail} from '@/auth/screens/EnterEmail';
import {EnterNumber} from '@/auth/screens/EnterNumber';
import {SignInLoader} from '@/auth/screens/SignInLoader';
import {SplashScreen} from '@/auth/screens/SplashScreen';
import {PrivacyPolicyFull} from '@/common/support/PrivacyPolicyFull';
import {TermsOfServicesFull} from '@/common/support/TermsOfServicesFull';
import {AttendanceMethodPicker} from '@/onboarding/attendance/screens/AttendanceMethodPicker';
import {DailyShiftPicker} from '@/onboarding/attendance/screens/DailyShiftPicker';
import {FinishSetup} from '@/onboarding/screens/FinishSetup';
import {JoinOrgRequestRejected} from '@/onboarding/screens/JoinOrgRequestRejected';
import {JoinOrgRequestSent} from '@/onboarding/screens/JoinOrgRequestSent';
import {NameInput} from '@/onboarding/screens/NameInput';
import {NewOrganisationComponent} from '@/onboarding/screens/NewOrganisationComponent';
import {NoOrgBase} from '@/onboarding/screens/NoOrgBase';
import {NorOrgAndSectionLockoutScreen} from '@/onboarding/screens/NorOrgAndSectionLockoutScreen';
import {OnboardingAddStaff} from '@/onboarding/screens/OnboardingAddStaff';
import {PrivacyPolicy} from '@/onboarding/screens/PrivacyPolicy';
import {TermsOfServices} from '@/onboarding/screens/TermsOfServices';
import {UploadProfilePic} from '@/onboarding/screens/UploadProfilePic';
import {AuthRoutes, NoOrgRoutes, OnboardingRoutes, SectionSetupRoutes} from '@/store/navigation/routes';
import type {ScreenTable} from './screenEntry';

/** The screens for people who are not signed in, or don't belong to an organisation yet. */
export const startScreens = {
  [AuthRoutes.SPLASH]: {component: SplashScreen, Header: null},
  [AuthRoutes.ENTERNUMBER]: {component: EnterNumber, Header: null},
  [AuthRoutes.SIGN_IN_LOADER]: {component: SignInLoader},
  [AuthRoutes.EMAIL_LINK_LOGIN]: {component: EmailLinkLogin},
  [AuthRoutes.EMAIL_LINK_VERIFICATION]: {component: EmailLinkVerification},
  [AuthRoutes.ENTEREMAIL]: {component: EnterEmail, Header: null},
  [AuthRoutes.CUSTOMER_SUPPORT]: {component: CustomerSupport},
  [AuthRoutes.TAC]: {component: TermsOfServicesFull},
  [AuthRoutes.PRIVACY]: {component: PrivacyPolicyFull},

  [NoOrgRoutes.NO_ORG_BASE]: {component: NoOrgBase, Header: null},
  [NoOrgRoutes.CREATE_ORG]: {
    component: NewOrganisationComponent,
    title: 'Create Organisation',
    bottomBorder: true,
    testID: 'CreateOrganisation',
  },
  [NoOrgRoutes.NO_ORG_AND_SECTION]: {component: NorOrgAndSectionLockoutScreen},
  [NoOrgRoutes.JOIN_ORG_REQUEST_SENT]: {component: JoinOrgRequestSent},
  [NoOrgRoutes.JOIN_ORG_REQUEST_REJECTED]: {component: JoinOrgRequestRejected},

  [OnboardingRoutes.TERMS_OF_SERVICES]: {component: TermsOfServices, Header: null},
  [OnboardingRoutes.TERMS_OF_SERVICES_FULL]: {component: TermsOfServicesFull},
  [OnboardingRoutes.PRIVACY_POLICY]: {component: PrivacyPolicy, Header: null},
  [OnboardingRoutes.PRIVACY_POLICY_FULL]: {component: PrivacyPolicyFull},
  [OnboardingRoutes.NAME_INPUT]: {component: NameInput},
  [OnboardingRoutes.UPLOAD_PROFILE_PIC]: {component: UploadProfilePic},
  [OnboardingRoutes.ADD_STAFF]: {component: OnboardingAddStaff},
  [OnboardingRoutes.FINISH_SETUP]: {component: FinishSetup, Header: null, gestureEnabled: false},

  [SectionSetupRoutes.ONBOARD_ATTENDANCE_METHOD]: {component: AttendanceMethodPicker, Header: null},
  [SectionSetupRoutes.ONBOARD_FIXED_SHIFT_TIMING]: {component: DailyShiftPicker},
} satisfies ScreenTable;
