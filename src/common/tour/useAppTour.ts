import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {onBackPress} from '@/platform/backButton';
import * as tours from '@/store/onboarding/selectors';
import type {Selector} from '@/store/storeAccess';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {useTourControls} from './useTourControls';

/** How long to wait before a zone is shown, since a new screen may still be moving. */
const REST = 800;

/** Shows the zone of a step while the tour is at that step. It waits until the screen has been still for a moment. */
const useTourStep = (sltMayRun: Selector<boolean>, sltCurrentStep: Selector<number>, step: number) => {
  const isCurrent = useTypedSelector(state => sltMayRun(state) && sltCurrentStep(state) === step);
  const isDue = useIsFocused() && isCurrent;
  const {start, stop} = useTourControls();
  // runs after each drawing, so that each one starts the wait again
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => start(step), REST);
    return () => clearTimeout(timer);
  });
  // hides the zone when the tour leaves this step
  useEffect(() => {
    if (isDue) return stop;
  }, [isDue, stop]);
};

export const useAppTour = (step: number) => useTourStep(tours.sltCanStartAppTour, tours.sltAppTourCurrentStep, step);
export const useScheduledCicoAppTour = (step: number) =>
  useTourStep(tours.sltIsEligibleForScheduledCicoAppTour, tours.sltScheduledCicoAppTourCurrentStep, step);
export const useFixedCicoAppTour = (step: number) =>
  useTourStep(tours.sltIsEligibleForFixedCicoAppTour, tours.sltFixedCicoAppTourCurrentStep, step);
export const useAssignShiftAppTour = (step: number) =>
  useTourStep(tours.sltIsEligibleForAssignShiftAppTour, tours.sltAssignShiftAppTourCurrentStep, step);

/** Turns off Android's back key while a tour is running. */
export const useDisableAndroidBackOnAppTour = () => {
  const isRunning = useTypedSelector(tours.sltIsAppTourRunning);
  useEffect(() => {
    if (isRunning) return onBackPress(() => true);
  }, [isRunning]);
};
