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
  [AuthRoutes.SPLASH]: {getComponent: () => SplashScreen, Header: null},
  [AuthRoutes.ENTERNUMBER]: {getComponent: () => EnterNumber, Header: null},
  [AuthRoutes.SIGN_IN_LOADER]: {getComponent: () => SignInLoader},
  [AuthRoutes.EMAIL_LINK_LOGIN]: {getComponent: () => EmailLinkLogin},
  [AuthRoutes.EMAIL_LINK_VERIFICATION]: {getComponent: () => EmailLinkVerification},
  [AuthRoutes.ENTEREMAIL]: {getComponent: () => EnterEmail, Header: null},
  [AuthRoutes.CUSTOMER_SUPPORT]: {getComponent: () => CustomerSupport},
  [AuthRoutes.TAC]: {getComponent: () => TermsOfServicesFull},
  [AuthRoutes.PRIVACY]: {getComponent: () => PrivacyPolicyFull},

  [NoOrgRoutes.NO_ORG_BASE]: {getComponent: () => NoOrgBase, Header: null},
  [NoOrgRoutes.CREATE_ORG]: {
    getComponent: () => NewOrganisationComponent,
    title: 'Create Organisation',
    bottomBorder: true,
    testID: 'CreateOrganisation',
  },
  [NoOrgRoutes.NO_ORG_AND_SECTION]: {getComponent: () => NorOrgAndSectionLockoutScreen},
  [NoOrgRoutes.JOIN_ORG_REQUEST_SENT]: {getComponent: () => JoinOrgRequestSent},
  [NoOrgRoutes.JOIN_ORG_REQUEST_REJECTED]: {getComponent: () => JoinOrgRequestRejected},

  [OnboardingRoutes.TERMS_OF_SERVICES]: {getComponent: () => TermsOfServices, Header: null},
  [OnboardingRoutes.TERMS_OF_SERVICES_FULL]: {getComponent: () => TermsOfServicesFull},
  [OnboardingRoutes.PRIVACY_POLICY]: {getComponent: () => PrivacyPolicy, Header: null},
  [OnboardingRoutes.PRIVACY_POLICY_FULL]: {getComponent: () => PrivacyPolicyFull},
  [OnboardingRoutes.NAME_INPUT]: {getComponent: () => NameInput},
  [OnboardingRoutes.UPLOAD_PROFILE_PIC]: {getComponent: () => UploadProfilePic},
  [OnboardingRoutes.ADD_STAFF]: {getComponent: () => OnboardingAddStaff},
  [OnboardingRoutes.FINISH_SETUP]: {getComponent: () => FinishSetup, Header: null, gestureEnabled: false},

  [SectionSetupRoutes.ONBOARD_ATTENDANCE_METHOD]: {getComponent: () => AttendanceMethodPicker, Header: null},
  [SectionSetupRoutes.ONBOARD_FIXED_SHIFT_TIMING]: {getComponent: () => DailyShiftPicker},
} satisfies ScreenTable;
