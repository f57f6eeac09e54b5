/*
 * Decides which guided tour to offer and opens the start modal for it. An offer joins a condition
 * on the store with the modal's texts, the actions that begin the tour and the tab it needs. One
 * hook takes the first due offer from a list, the other handles the schedule's own offer while its
 * screen has focus, and both pass the result to a shared hook that waits until no modal is open.
 */
import {useIsFocused} from '@react-navigation/native';
import {useEffect, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Action} from 'redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {getModalType} from '@/store/app/selectors';
import {navigationService} from '@/store/navigation/navigationService';
import {DailyRoutes, ManagerTabRoutes} from '@/store/navigation/routes';
import {
  assignShiftTour,
  fixedCicoTour,
  scheduledCicoTour,
  skipTour,
  timeTrackingTour,
  type GuidedTour,
} from '@/store/onboarding/guidedTours';
import * as tours from '@/store/onboarding/selectors';
import {updateChecklist} from '@/store/profile/actions';
import {sltAppTourCompleted, sltOrgDetailFlag, sltOrgDetailLoading} from '@/store/profile/organisationDetailSelectors';
import type {Dispatch, Selector} from '@/store/storeAccess';
import {getAssignShiftTourStartText, getTimeTrackingTourStartText, TourParagraph} from './tourTexts';

interface TourOffer {
  tour: GuidedTour;
  isDue: Selector<boolean>;
  /** In English: it is translated when shown. */
  title: string;
  description: ReactNode;
  /**
   * Dispatched in this order when the user accepts, before the tab opens.
   */
  begin: readonly Action[];
  /** Opens the tab where the tour begins. */
  openTab: () => void;
}

const openDaily = () => navigationService.navigate(ManagerTabRoutes.DAILY, {screen: DailyRoutes.MAIN});
const openSchedule = () => navigationService.navigate(ManagerTabRoutes.SCHEDULE);

const clockInOffer = (tour: GuidedTour): TourOffer => ({
  tour,
  // The introduction belongs to step 1 of a tour that is already on; accepting it dispatches
  // `goTo(2)`.
  isDue: state => tour.sltIsOn(state) && tour.sltCurrentStep(state) === 1,
  title: 'Track time with Rostiva',
  description: getTimeTrackingTourStartText(),
  begin: [tour.goTo(2)],
  openTab: openDaily,
});

/** The tours that new owners are offered on any screen. */
const offers: readonly TourOffer[] = [
  {
    tour: timeTrackingTour,
    // Waits for the organisation's details, since a step or a completed flag that is missing
    // during loading proves nothing. After that, both records must show no progress: no step, or
    // 0, in the details, and -1 in the app's own state.
    isDue: state =>
      !sltOrgDetailLoading(state) &&
      !sltOrgDetailFlag(state).appTourCurrentStep &&
      !sltAppTourCompleted(state) &&
      tours.sltAppTourCurrentStep(state) === -1 &&
      tours.sltIsEligibleForAppTour(state),
    title: "Welcome to Rostiva's basic tutorial!",
    description: getTimeTrackingTourStartText(),
    begin: [timeTrackingTour.goTo(1), updateChecklist.request({appTourCurrentStep: 1})],
    openTab: openDaily,
  },
  clockInOffer(scheduledCicoTour),
  clockInOffer(fixedCicoTour),
  {
    tour: assignShiftTour,
    // Here -1 is the step before the tour begins; accepting dispatches `goTo(1)`.
    isDue: state =>
      tours.sltShouldStartFirstOwnerAssignShiftAppTour(state) && tours.sltAssignShiftAppTourCurrentStep(state) === -1,
    title: 'Welcome to Rostiva!',
    description: (
      <>
        <TourParagraph
          isDuration
          text={'Let’s take you through a simple <2>2-min </2>demo to show you how to use our schedule.\n'}
        />
        <TourParagraph text="Note: Your schedule will be reset at the end of the demo" />
      </>
    ),
    begin: [assignShiftTour.goTo(1)],
    openTab: openSchedule,
  },
];

/** The tour that every manager is offered when they first open a week of the schedule. */
const assignShiftOffer: TourOffer = {
  tour: assignShiftTour,
  // Leaves out the owners whom the list above serves, so the two offers of this tour are not due
  // in the same state.
  isDue: state =>
    tours.sltShouldStartBaseAssignShiftAppTour(state) &&
    !tours.sltShouldStartFirstOwnerAssignShiftAppTour(state) &&
    tours.sltAssignShiftAppTourCurrentStep(state) === -1,
  title: 'Learn to Schedule with Rostiva!',
  description: getAssignShiftTourStartText(),
  begin: [assignShiftTour.goTo(1)],
  openTab: openSchedule,
};

/** Offers a tour in a modal as soon as no other one is open. If another modal replaces it, it opens again later. */
const useOffer = (offer: TourOffer | undefined) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  // without an offer this stays false, so that the component that calls this does not draw again for every modal
  const isModalOpen = useTypedSelector(state => Boolean(offer && getModalType(state)));
  // Runs again when the open modal closes, and shows the offer once more if it is still due. The
  // start modal therefore calls these handlers before it closes: in the reverse order, the offer
  // could still be due at a moment without a modal, and would open again.
  useEffect(() => {
    if (!offer || isModalOpen) return;
    const {tour, title, description, begin, openTab} = offer;
    const handleClick = () => {
      begin.forEach(dispatch);
      openTab();
    };
    const handleSkip = () => dispatch(skipTour(tour));
    // Only the title is translated here; the paragraphs in the description translate themselves
    // when drawn.
    dispatch(showModalAction(ModalTypes.TOUR_START_MODAL, {title: t(title), description, handleClick, handleSkip}));
  }, [offer, isModalOpen, dispatch, t]);
};

/**
 * The order of the list is the priority, as the first due offer wins. `find` returns the same
 * object while that offer stays due, so other changes in the store don't start the effect again.
 */
export const useTourOffers = () => useOffer(useTypedSelector(state => offers.find(({isDue}) => isDue(state))));

export const useAssignShiftTourOffer = () => {
  const isDue = useTypedSelector(assignShiftOffer.isDue);
  // A screen can stay mounted while another one covers it, so without the focus check the modal
  // could open over a different screen. The selector has its own line above, because a hook behind
  // `&&` would be skipped in some renders.
  useOffer(useIsFocused() && isDue ? assignShiftOffer : undefined);
};
