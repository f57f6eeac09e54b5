import type {ActionCreatorWithoutPayload} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {clearCicoState} from '@/store/cico/actions';
import {navigationService} from '@/store/navigation/navigationService';
import {DailyRoutes, ScheduleRoutes} from '@/store/navigation/routes';
import type {ScreenWithoutParams} from '@/store/navigation/screenParams';
import {updateChecklist} from '@/store/profile/actions';
import type {Dispatch, GetState, Selector} from '@/store/storeAccess';
import * as actions from './actions';
import * as tours from './selectors';

export interface GuidedTour {
  name: 'timeTracking' | 'clockIn' | 'assignShift';
  sltIsOn: Selector<boolean>;
  sltCurrentStep: Selector<number>;
  goTo: (step: number) => Action;
  /** The step in which the user works on another screen, and the screen that they come back to. */
  away: {step: number; home: ScreenWithoutParams};
  /** Removes the demo records. */
  finish: ActionCreatorWithoutPayload;
  /** The step at which the tour is over. */
  end: number;
  /** Tells the service that the tour is done, so that it is not offered again. */
  complete: () => Action;
  skip?: () => Action;
}

const clockingIn = {step: 3, home: DailyRoutes.MAIN};

export const timeTrackingTour: GuidedTour = {
  name: 'timeTracking',
  sltIsOn: tours.sltCanStartAppTour,
  sltCurrentStep: tours.sltAppTourCurrentStep,
  goTo: actions.updateAppTourCurrentStep,
  away: {...clockingIn, step: 2},
  finish: actions.finishTimeTrackingAppTour,
  end: 10,
  complete: () => updateChecklist.request({appTourCurrentStep: 10, appTourCompleted: true}),
};
export const scheduledCicoTour: GuidedTour = {
  name: 'clockIn',
  sltIsOn: tours.sltIsScheduledCicoAppTourOn,
  sltCurrentStep: tours.sltScheduledCicoAppTourCurrentStep,
  goTo: actions.updateScheduledCicoAppTourCurrentStep,
  away: clockingIn,
  finish: actions.finishScheduledCicoAppTour,
  end: tours.CLOCK_IN_TOUR_OVER,
  complete: () => updateChecklist.request({scheduledCicoAppTourCompleted: true}),
};
export const fixedCicoTour: GuidedTour = {
  name: 'clockIn',
  sltIsOn: tours.sltIsFixedCicoAppTourOn,
  sltCurrentStep: tours.sltFixedCicoAppTourCurrentStep,
  goTo: actions.updateFixedCicoAppTourCurrentStep,
  away: clockingIn,
  finish: actions.finishFixedCicoAppTour,
  end: tours.CLOCK_IN_TOUR_OVER,
  complete: () => actions.updateUserOnboarding.request({stages: {fixedCicoAppTourCompleted: true}}),
};
export const assignShiftTour: GuidedTour = {
  name: 'assignShift',
  sltIsOn: tours.sltIsAssignShiftAppTourOn,
  sltCurrentStep: tours.sltAssignShiftAppTourCurrentStep,
  goTo: actions.updateAssignShiftAppTourCurrentStep,
  away: {step: 3, home: ScheduleRoutes.WEEKVIEW},
  finish: actions.finishAssignShiftAppTour,
  end: tours.ASSIGN_SHIFT_TOUR_OVER,
  complete: () => actions.updateUserOnboarding.request({stages: {assignShiftAppTourCompleted: true}}),
  skip: () => actions.updateUserOnboarding.request({stages: {assignShiftAppTourSkipped: true}}),
};

const all = [scheduledCicoTour, fixedCicoTour, assignShiftTour, timeTrackingTour];
/** The tour that is running. */
export const sltGuidedTour: Selector<GuidedTour | undefined> = state => all.find(({sltIsOn}) => sltIsOn(state));
/** Whether the user has clocked in to the demo shift of the running tour. */
export const sltIsTourClockedIn: Selector<boolean> = state => {
  const tour = sltGuidedTour(state);
  return tour !== undefined && tour.sltCurrentStep(state) > tour.away.step;
};

/** Ends the tour on this phone, even if the service does not hear of it. */
const end = (tour: GuidedTour, tellService: () => Action) => (dispatch: Dispatch) => {
  dispatch(tour.finish());
  dispatch(tour.goTo(tour.end));
  dispatch(tellService());
};
export const completeTour = (tour: GuidedTour) => end(tour, tour.complete);

/** Leaves a tour at any step. */
export const skipTour = (tour: GuidedTour) => (dispatch: Dispatch, getState: GetState) => {
  const {step, home} = tour.away;
  // in the next step the screen that confirms the demo clock-in may still be open
  const isAway = [step, step + 1].includes(tour.sltCurrentStep(getState()));
  dispatch(end(tour, tour.skip ?? tour.complete));
  if (!isAway) return;
  navigationService.navigate(home);
  dispatch(clearCicoState());
};
