import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {distinctUntilChanged, filter, map} from 'rxjs';
import {ALL_SECTIONS} from '@/model/section';
import {sltAppTourCompleted, sltOrgDetailLoading} from '@/store/profile/organisationDetailSelectors';
import type {AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import type {Selector} from '@/store/storeAccess';
import * as actions from './actions';
import {fixedCicoTour, scheduledCicoTour, type GuidedTour} from './guidedTours';
import * as tours from './selectors';

/** Sends the action each time that the key changes, unless it becomes false or empty. */
const whenever =
  (sltKey: Selector<string | boolean>, action: () => Action): AppEpic =>
  (_action$, state$) =>
    state$.pipe(map(sltKey), distinctUntilChanged(), filter(Boolean), map(action));

/** The section that gets the demo shift. There is none while the app shows all sections. */
const sltSectionId = (state: RootState) => {
  const id = sltCurrentSectionId(state);
  return id !== ALL_SECTIONS && id;
};
const clockInTourStarts = (sltIsEligible: Selector<boolean>, setUp: () => Action, tour: GuidedTour) =>
  combineEpics(
    whenever(state => sltIsEligible(state) && sltSectionId(state), setUp),
    whenever(
      state =>
        tour.sltCurrentStep(state) === -1 &&
        !sltOrgDetailLoading(state) &&
        sltIsEligible(state) &&
        Boolean(sltSectionId(state)),
      () => tour.goTo(1),
    ),
  );

/** Starts each tour for the users whom it is meant for. */
export const tourStartEpics = combineEpics(
  whenever(
    state => tours.sltIsEligibleForAppTour(state) && !sltAppTourCompleted(state),
    () => actions.updateCanStartAppTour(true),
  ),
  clockInTourStarts(tours.sltIsEligibleForScheduledCicoAppTour, actions.setupScheduledCicoAppTour, scheduledCicoTour),
  clockInTourStarts(
    // without their record nobody knows whether the user has done this tour before
    state => tours.sltCurrentUserOnboarding(state) !== null && tours.sltIsEligibleForFixedCicoAppTour(state),
    actions.setupFixedCicoAppTour,
    fixedCicoTour,
  ),
);
