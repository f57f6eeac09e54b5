import {getErrorMsg, messageOf} from '@/core/apiError';
import {callService} from '@/core/callService';
import type {DateKey} from '@/core/dates';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import {ALL_SECTIONS} from '@/model/section';
import {sltCurrentSectionId} from '@/store/profile/sectionSelectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import * as actions from '../actions';
import {specialRateDatesApi, weeksApi} from './weeksApi';
import {sltWeekFromId} from './weekSelectors';

/** Loads weeks of the current section, from a day onwards or backwards. */
export const fetchWeeks = (from: DateKey, ascending: boolean) => async (dispatch: Dispatch, getState: GetState) => {
  const sectionId = sltCurrentSectionId(getState());
  if (!sectionId || sectionId === ALL_SECTIONS) return void dispatch(actions.fetchWeeksFamily.failure(undefined));
  return callService(
    dispatch,
    actions.fetchWeeksFamily,
    async () => (await weeksApi.list(sectionId, from, ascending)).entities,
  );
};

export const showWeek = (weekId: string) => (dispatch: Dispatch) =>
  callService(dispatch, actions.showWeekFamily, () => weeksApi.show(weekId));

/** Resolves to whether the week was deleted. */
export const deleteWeek =
  (weekId: string, currentSectionId: string) => async (dispatch: Dispatch, getState: GetState) => {
    dispatch(actions.deleteWeekFamily.request());
    try {
      const id = await weeksApi.destroy(weekId);
      dispatch(actions.deleteWeekFamily.success({...sltWeekFromId(getState(), {weekId: id}), id, currentSectionId}));
      return true;
    } catch (error) {
      if (isCancelled(error)) return false;
      dispatch(actions.deleteWeekFamily.failure(error));
      // if the service gives a reason, a modal shows it
      if (!getErrorMsg(error)) showToast(messageOf(error));
      return false;
    }
  };

export const fetchSpecialRateDates = () => (dispatch: Dispatch) =>
  callService(dispatch, actions.fetchSpecialRateDatesFamily, specialRateDatesApi.list);
