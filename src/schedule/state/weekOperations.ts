import type {Dispatch, GetState} from '../../app/store';
import {callService} from '../../core/callService';
import type {DateKey} from '../../core/dates';
import {isCancelled} from '../../core/sessionScope';
import {ALL_SECTIONS} from '../../profile/state/profile';
import {sltCurrentSectionId} from '../../profile/state/selectors';
import {specialRateDates, weeks} from '../endpoints/weeks';
import * as actions from './actions';
import {sltWeekFromId} from './weekSelectors';

/** Loads weeks of the current section, from a day onwards or backwards. */
export const fetchWeeks = (from: DateKey, ascending: boolean) => async (dispatch: Dispatch, getState: GetState) => {
  const sectionId = sltCurrentSectionId(getState());
  if (!sectionId || sectionId === ALL_SECTIONS) return void dispatch(actions.fetchWeeks.failure(undefined));
  await callService(dispatch, actions.fetchWeeks, async () => (await weeks.list(sectionId, from, ascending)).entities);
};

export const showWeek = (weekId: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.showWeek, () => weeks.show(weekId));

export const deleteWeek =
  (weekId: string, currentSectionId: string) => async (dispatch: Dispatch, getState: GetState) => {
    dispatch(actions.deleteWeek.request());
    try {
      const id = await weeks.destroy(weekId);
      dispatch(actions.deleteWeek.success({...sltWeekFromId(getState(), {weekId: id}), id, currentSectionId}));
    } catch (error) {
      // the user is told by a modal, which only the service's own refusal opens
      if (!isCancelled(error)) dispatch(actions.deleteWeek.failure(error));
    }
  };

export const fetchSpecialRateDates = () => (dispatch: Dispatch) =>
  callService(dispatch, actions.fetchSpecialRateDates, specialRateDates.list);
