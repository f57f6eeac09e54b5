import type {Dispatch, GetState} from '../../app/store';
import {callService, messageOf} from '../../core/callService';
import {getDateKey} from '../../core/dates';
import {showErrorToast} from '../../core/errorToast';
import {isCancelled} from '../../core/sessionScope';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {dayAvailabilityApi} from '../endpoints/dayAvailabilities';
import * as actions from './actions';

let newest: actions.AvailabilityQuery | undefined;

/** The store holds one list at a time: an answer that comes after the next question is dropped. */
export const listDayAvailabilities = (query: actions.AvailabilityQuery) => async (dispatch: Dispatch) => {
  const {request, success, failure} = actions.listDayAvailability;
  newest = query;
  dispatch(request(query));
  try {
    const entities = await dayAvailabilityApi.list(query);
    if (newest === query) dispatch(success(entities));
  } catch (error) {
    if (newest === query && !isCancelled(error)) dispatch(showErrorToast(messageOf(error), error, failure.type));
  }
};

/** How far ahead an employee states when they can work. */
export const WEEKS_AHEAD = 51;

/** The user's own, from this week on. */
export const listOwnDayAvailabilities = () => (dispatch: Dispatch, getState: GetState) => {
  const monday = makeOrgMomenttz(getState())().startOf('isoWeek');
  const sunday = monday.clone().add(WEEKS_AHEAD, 'weeks').endOf('isoWeek');
  return dispatch(listDayAvailabilities({from: getDateKey(monday), to: getDateKey(sunday)}));
};

// Each tells whether the service has taken it.

export const createDayAvailability = (availability: actions.NewAvailability) => async (dispatch: Dispatch) =>
  Boolean(
    await callService(
      dispatch,
      actions.createDayAvailability,
      () => dayAvailabilityApi.create(availability),
      availability,
    ),
  );

export const editDayAvailability = (id: string, changes: actions.AvailabilityChanges) => async (dispatch: Dispatch) =>
  Boolean(
    await callService(dispatch, actions.editDayAvailability, () => dayAvailabilityApi.edit(id, changes), changes),
  );

export const deleteDayAvailability = (id: string) => async (dispatch: Dispatch) => {
  const destroy = async () => {
    await dayAvailabilityApi.destroy(id);
    return id;
  };
  return Boolean(await callService(dispatch, actions.destroyDayAvailability, destroy, id));
};
