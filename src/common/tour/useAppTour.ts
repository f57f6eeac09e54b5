import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {onBackPress} from '@/platform/backButton';
import * as tours from '@/store/onboarding/selectors';
import type {Selector} from '@/store/storeAccess';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {useTourControls} from './useTourControls';

/** A screen that has just been drawn may still be moving. */
const REST = 800;

/** Shows the zone of the step while the tour is there, once the screen has not been drawn again for a moment. */
const useTourStep = (sltMayRun: Selector<boolean>, sltCurrentStep: Selector<number>, step: number) => {
  const isCurrent = useTypedSelector(state => sltMayRun(state) && sltCurrentStep(state) === step);
  const isDue = useIsFocused() && isCurrent;
  const {start, stop} = useTourControls();
  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => start(step), REST);
    return () => clearTimeout(timer);
  });
  // The control is left behind when the tour goes on.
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

/** While a tour runs, Android's back key leaves no screen. */
export const useDisableAndroidBackOnAppTour = () => {
  const isRunning = useTypedSelector(tours.sltIsAppTourRunning);
  useEffect(() => {
    if (isRunning) return onBackPress(() => true);
  }, [isRunning]);
};
