/*
 * Fills the tooltip of a guided tour with title, button and exit, and moves the tour on when the
 * button is pressed. The tour in the store selects a course by its name, and the step number then
 * looks up the texts and stops. In the time tracking tour some stops first open a modal, and the
 * tour continues from that modal's click.
 */
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import type {TourTooltipProps} from '@/common/tour/TourProvider';
import {TourTooltip} from '@/common/tour/TourTooltip';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {Step, tutorialStepCompleted, updateCanStartAppTour} from '@/store/onboarding/actions';
import {completeTour, skipTour, sltGuidedTour, timeTrackingTour, type GuidedTour} from '@/store/onboarding/guidedTours';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {getTourCheckpointProps, tourCheckpointTitles, type CheckpointTitle} from './tourCheckpoints';

interface Course {
  /** The title of each step, in English. It is translated when shown. */
  titles: Readonly<Record<number, string>>;
  /** The steps with a button that continues the tour. At the others the user continues it with the control itself. */
  stops: readonly number[];
}
/**
 * The keys are step numbers, and gaps are allowed: step 3 of assignShift has no title, so its
 * tooltip gets none. Stops must be in ascending order, because the last entry is taken as the end
 * of the tour.
 */
const courses: Readonly<Record<GuidedTour['name'], Course>> = {
  timeTracking: {
    titles: {
      1: 'Goodbye, time fraud!',
      2: 'Tracking time for all businesses',
      3: 'Clocked In!',
      4: 'Building accurate timesheets',
      5: 'Check attendance in real time',
      6: 'Stay connected with your business',
      7: 'Manage timesheets on the go',
      8: 'Saving time with transparent timesheets',
    },
    stops: [4, 6, 8],
  },
  clockIn: {
    titles: {
      2: 'Goodbye, time fraud!',
      4: 'Building accurate timesheets',
      5: 'Manage timesheets on the go',
      6: 'Saving time with transparent timesheets',
    },
    stops: [4, 6],
  },
  assignShift: {
    titles: {
      1: 'Schedule with familiarity',
      2: 'Assign a shift',
      4: 'Schedule with better visibility',
      5: 'Communicate final schedule in one tap',
    },
    stops: [1, 4, 5],
  },
};

/** The steps after which the basic tour pauses to praise its user. */
const checkpoints: Readonly<Record<number, {title: CheckpointTitle; step: Step}>> = {
  4: {title: tourCheckpointTitles.CLOCKED_IN, step: Step.CLOCK_IN},
  6: {title: tourCheckpointTitles.CHECKED_STORE_PAGE, step: Step.STORE_TAB},
  8: {title: tourCheckpointTitles.TUTORIAL_COMPLETED, step: Step.VIEW_APP_TIMESHEET},
};

/** Goes one step further, or ends the tour after its last stop. */
const goOn = (tour: GuidedTour) => (dispatch: Dispatch, getState: GetState) => {
  // Read from the store at the time of the press, so the next step is counted from where the tour
  // stands then.
  const step = tour.sltCurrentStep(getState());
  // For timeTracking the last stop is 8, for clockIn 6 and for assignShift 5.
  const isLast = step === courses[tour.name].stops.at(-1);
  // Either called straight away or given to the modal as its click handler. It keeps the step and
  // isLast from the press, even if the store has moved on by the time of the click.
  const next = () => {
    if (isLast) dispatch(completeTour(tour));
    else dispatch(tour.goTo(step + 1));
  };
  // The tour has to be checked first, since the numbers overlap: step 4 of clockIn would otherwise
  // find the checkpoint meant for step 4 of time tracking.
  const checkpoint = tour === timeTrackingTour && checkpoints[step];
  // Step 1 of assignShift ends here and goes to step 2; its step 5 ends here too and completes the
  // tour.
  if (!checkpoint) return next();
  // At step 8 the tour moves to 9, which has no title or stop in the course, before the modal
  // opens. The tour is completed later, by the click in the modal.
  if (isLast) {
    dispatch(tour.goTo(step + 1));
    dispatch(updateCanStartAppTour(false));
  }
  const {title, step: reached} = checkpoint;
  // handleClick comes after the spread, so it wins over one among the checkpoint's own properties.
  // At step 4 the modal opens now, and its click leads to step 5.
  dispatch(showModalAction(ModalTypes.TOUR_CHECKPOINT_MODAL, {...getTourCheckpointProps(title), handleClick: next}));
  // Reported as soon as the modal is requested, without waiting for the click.
  dispatch(tutorialStepCompleted({step: reached}));
};

/** Explains the control that the guided tour has come to. */
export const AppTourTooltip = ({currentStep}: TourTooltipProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const tour = useTypedSelector(sltGuidedTour);
  // Without a guided tour in the store there is no course to look up, so the plain tooltip is
  // shown with the step alone.
  if (!tour) return <TourTooltip currentStep={currentStep} />;
  const {titles, stops} = courses[tour.name];
  // Undefined for a step without a title, and then passed on untranslated. Step 5 of timeTracking
  // has a title but is no stop, so it gets no button text.
  const title = titles[currentStep.order];
  return (
    <TourTooltip
      currentStep={currentStep}
      title={title && t(title)}
      buttonText={stops.includes(currentStep.order) ? t('Got it!') : undefined}
      onPress={() => dispatch(goOn(tour))}
      exitText={t('Skip demo')}
      onExit={() => dispatch(skipTour(tour))}
    />
  );
};
