import type {ActionCreatorWithPayload} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {showOrgDetails, updateOrgClaim} from '@/store/profile/actions';
import * as actions from './actions';

const NOT_STARTED = -1;

interface TourState {
  readonly currentStep: number;
}

const tour =
  (updateCurrentStep: ActionCreatorWithPayload<number>) =>
  (state: TourState = {currentStep: NOT_STARTED}, action: Action): TourState =>
    updateCurrentStep.match(action) ? {currentStep: action.payload} : state;

export const scheduledCicoAppTour = tour(actions.updateScheduledCicoAppTourCurrentStep);
export const fixedCicoAppTour = tour(actions.updateFixedCicoAppTourCurrentStep);

const assignShiftSteps = tour(actions.updateAssignShiftAppTourCurrentStep);
export const assignShiftAppTour = (state: TourState | undefined, action: Action) =>
  assignShiftSteps(updateOrgClaim.request.match(action) ? undefined : state, action);

interface AppTourState extends TourState {
  /** The basic tour is on: the app's clock works on demo records. */
  readonly canStartAppTour: boolean;
}
export const appTour = (
  state: AppTourState = {currentStep: NOT_STARTED, canStartAppTour: false},
  action: Action,
): AppTourState => {
  if (actions.updateAppTourCurrentStep.match(action)) return {...state, currentStep: action.payload};
  if (actions.updateCanStartAppTour.match(action)) return {...state, canStartAppTour: action.payload};
  if (showOrgDetails.success.match(action) && state.currentStep === NOT_STARTED) {
    const savedStep = action.payload.flags?.appTourCurrentStep ?? 0;
    return savedStep >= 1 ? {...state, currentStep: savedStep} : state;
  }
  return state;
};

interface UserOnboardingState {
  /** Null until it is loaded; an empty record has no stage set. */
  readonly current: actions.UserOnboarding | null;
  readonly isLoading: boolean;
}
const notLoaded: UserOnboardingState = {current: null, isLoading: false};

export const userOnboarding = (state = notLoaded, action: Action): UserOnboardingState => {
  for (const {request, success, failure} of [actions.showUserOnboarding, actions.updateUserOnboarding]) {
    if (request.match(action)) return {...state, isLoading: true};
    if (success.match(action)) return {current: {...action.payload}, isLoading: false};
    if (failure.match(action)) return {...state, isLoading: false};
  }
  return updateOrgClaim.request.match(action) ? notLoaded : state;
};
