import type {JoinOrgRequest} from '@/model/joinOrgRequest';
import {MobileScheduleViewTypes} from '@/model/orgUserDetail';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {sltCurrUserId, sltIsManagerOrOwner, sltIsOwner} from '@/store/auth/selectors';
import * as organisation from '@/store/profile/organisationDetailSelectors';
import {getAllOrgs} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import {updateSection} from '@/store/sections/actions';
import {sltNonCicoSections, sltSectionsByCurrOrgId} from '@/store/sections/sectionSelectors';

export const sltErrorMessage = (state: RootState) => state.noOrg.errorMessage;
const sltJoinOrgRequests = (state: RootState) => state.noOrg.joinOrgRequests ?? [];
export const sltAreJoinOrgRequestsKnown = (state: RootState) => state.noOrg.joinOrgRequests !== null;
export const sltIsJoinOrgRequestLoading = (state: RootState) => state.noOrg.isLoading;
/** The newest request. Of two that were made at the same time it is the one that the service lists first. */
export const findLatest = (requests: readonly JoinOrgRequest[]) =>
  requests.reduce<JoinOrgRequest | undefined>(
    (latest, request) => (latest && latest.createdAt >= request.createdAt ? latest : request),
    undefined,
  );
export const sltLastestJoinOrgRequest = (state: RootState) => findLatest(sltJoinOrgRequests(state));

export const sltSectionToSetUp = (state: RootState) => sltSectionsByCurrOrgId(state)[0];
/** Stays true until the organisation's flags have been loaded again: they decide which screen comes next. */
export const sltIsSettingUpSection = (state: RootState) =>
  sltIsLoadingByActionName(state, {actionNames: [updateSection.request.type]}) ||
  organisation.sltOrgDetailLoading(state);

// A tour is over once its last step is reached, even if the service has not heard of it. The app ignores most touches
// while a tour runs, so a tour that never ended would block it.
const BASIC_TOUR_OVER = 9;
export const CLOCK_IN_TOUR_OVER = 7;
export const ASSIGN_SHIFT_TOUR_OVER = 6;

export const sltAppTourCurrentStep = ({entities}: RootState) => entities.appTour.currentStep;
export const sltScheduledCicoAppTourCurrentStep = ({entities}: RootState) => entities.scheduledCicoAppTour.currentStep;
export const sltFixedCicoAppTourCurrentStep = ({entities}: RootState) => entities.fixedCicoAppTour.currentStep;
export const sltAssignShiftAppTourCurrentStep = ({entities}: RootState) => entities.assignShiftAppTour.currentStep;

const sltUserOnboarding = ({entities}: RootState) => entities.userOnboarding;
const sltIsLoadingUserOnboarding = (state: RootState) => sltUserOnboarding(state).isLoading;
export const sltCurrentUserOnboarding = (state: RootState) => sltUserOnboarding(state).current;
const sltStages = (state: RootState) => sltCurrentUserOnboarding(state)?.stages;
const sltAssignShiftAppTourSkipped = (state: RootState) => sltStages(state)?.assignShiftAppTourSkipped;
const sltAssignShiftAppTourCompleted = (state: RootState) => sltStages(state)?.assignShiftAppTourCompleted;
const sltFixedCicoAppTourCompleted = (state: RootState) => sltStages(state)?.fixedCicoAppTourCompleted;

const sltIsBusinessSignatory = (state: RootState) =>
  organisation.sltBofuFormSubmitterId(state) !== undefined &&
  organisation.sltBofuFormSubmitterId(state) === sltCurrUserId(state);

export const sltIsEligibleForAppTour = (state: RootState) =>
  sltIsOwner(state) &&
  Object.keys(getAllOrgs(state)).length === 1 &&
  organisation.sltIsFlexiInitialAttendanceMethod(state);

/** Whether the basic tour runs, for a user who qualifies for it. Only then do demo clock-ins replace real ones. */
export const sltCanStartAppTour = (state: RootState) =>
  state.entities.appTour.canStartAppTour &&
  sltAppTourCurrentStep(state) > 0 &&
  sltAppTourCurrentStep(state) < BASIC_TOUR_OVER &&
  sltIsEligibleForAppTour(state);

export const sltIsEligibleForScheduledCicoAppTour = (state: RootState) =>
  sltIsOwner(state) &&
  organisation.sltFirstSchedulingPublisherId(state) === sltCurrUserId(state) &&
  organisation.sltIsScheduleInitialAttendanceMethod(state) &&
  !organisation.sltScheduledCicoAppTourCompleted(state) &&
  sltScheduledCicoAppTourCurrentStep(state) < CLOCK_IN_TOUR_OVER;

export const sltIsEligibleForFixedCicoAppTour = (state: RootState) =>
  sltIsOwner(state) &&
  sltIsBusinessSignatory(state) &&
  organisation.sltIsFixedInitialAttendanceMethod(state) &&
  !sltIsLoadingUserOnboarding(state) &&
  !sltFixedCicoAppTourCompleted(state) &&
  sltFixedCicoAppTourCurrentStep(state) < CLOCK_IN_TOUR_OVER;

// Until a tour has begun its user works on real data, and may go anywhere.
export const sltIsScheduledCicoAppTourOn = (state: RootState) =>
  sltScheduledCicoAppTourCurrentStep(state) > 0 && sltIsEligibleForScheduledCicoAppTour(state);
export const sltIsFixedCicoAppTourOn = (state: RootState) =>
  sltFixedCicoAppTourCurrentStep(state) > 0 && sltIsEligibleForFixedCicoAppTour(state);

const sltCanStartBaseAssignShiftAppTour = (state: RootState) =>
  sltCurrentUserOnboarding(state) !== null &&
  !sltAssignShiftAppTourSkipped(state) &&
  !sltAssignShiftAppTourCompleted(state) &&
  sltAssignShiftAppTourCurrentStep(state) < ASSIGN_SHIFT_TOUR_OVER;

const sltCanBeShownTheWeek = (state: RootState) =>
  sltCanStartBaseAssignShiftAppTour(state) &&
  sltNonCicoSections(state).length > 0 &&
  state.entities.orgUserDetails.own?.mobileScheduleDefaultView === MobileScheduleViewTypes.EMPLOYEE &&
  !organisation.sltShiftBasedWorkerEnabled(state);

export const sltShouldStartBaseAssignShiftAppTour = (state: RootState) =>
  sltIsManagerOrOwner(state) && sltCanBeShownTheWeek(state);
export const sltShouldStartFirstOwnerAssignShiftAppTour = (state: RootState) =>
  sltIsOwner(state) &&
  sltIsBusinessSignatory(state) &&
  !organisation.sltFirstSchedulingPublisherId(state) &&
  organisation.sltIsScheduleInitialAttendanceMethod(state) &&
  sltCanBeShownTheWeek(state);
export const sltIsEligibleForAssignShiftAppTour = (state: RootState) =>
  sltShouldStartFirstOwnerAssignShiftAppTour(state) || sltShouldStartBaseAssignShiftAppTour(state);
export const sltIsAssignShiftAppTourOn = (state: RootState) =>
  sltAssignShiftAppTourCurrentStep(state) > 0 && sltIsEligibleForAssignShiftAppTour(state);

export const sltIsAppTourRunning = (state: RootState) =>
  sltIsAssignShiftAppTourOn(state) ||
  sltIsScheduledCicoAppTourOn(state) ||
  sltCanStartAppTour(state) ||
  sltIsFixedCicoAppTourOn(state);

/** The person who signed the business up has to choose how it takes attendance before anything else. */
export const sltShouldDisplayAttendanceMethodSetup = (state: RootState) =>
  sltIsBusinessSignatory(state) &&
  !organisation.sltInitialAttendanceMethod(state) &&
  !organisation.sltAppTourCompleted(state) &&
  !sltFixedCicoAppTourCompleted(state) &&
  !sltAssignShiftAppTourCompleted(state) &&
  !sltAssignShiftAppTourSkipped(state);
