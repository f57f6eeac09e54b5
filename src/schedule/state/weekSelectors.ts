import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {DateKey} from '../../core/dates';
import {by, keyBy} from '../../core/values';
import {assignShiftAppTourIds} from '../../onboarding/state/actions';
import {sltIsEligibleForAssignShiftAppTour} from '../../onboarding/state/selectors';
import {sltCurrentSectionId} from '../../profile/state/selectors';
import {WEEK_STATUS} from '../../store/constants';
import type {Week} from '../../store/entities/Weeks';

const none: Partial<Week> = {};

export const sltAllWeeks = ({entities}: RootState) => entities.Weeks.list;
export const sltWeeksLoading = ({entities}: RootState) => entities.Weeks.isUpdating;
export const sltCreatedNewWeek = ({entities}: RootState) => entities.Weeks.newWeek;

/** The current section's weeks by their Monday. */
const sltWeeksByStart = createSelector([sltAllWeeks, sltCurrentSectionId], (weeks, currentSectionId) =>
  keyBy(
    Object.values(weeks).filter(({sectionId}) => sectionId === currentSectionId),
    ({start}) => start,
  ),
);
const sltOldestFirst = createSelector([sltWeeksByStart], weeks => Object.values(weeks).sort(by(({start}) => start)));
const sltNewestFirst = createSelector([sltOldestFirst], weeks => [...weeks].reverse());
/** The current section's weeks in order. */
export const sltSortedWeeks = (order: 'asc' | 'desc' = 'asc') => (order === 'asc' ? sltOldestFirst : sltNewestFirst);

// Where there is no such week these give an empty record.

export const sltWeekFromId = (state: RootState, {weekId}: {weekId: string}) => sltAllWeeks(state)[weekId] ?? none;
/** The week that begins on that Monday. While the tour through the week view runs, it is the tour's own. */
export const sltWeekFromDateKey = (state: RootState, {dateKey}: {dateKey: DateKey}) =>
  sltIsEligibleForAssignShiftAppTour(state)
    ? sltWeekFromId(state, {weekId: assignShiftAppTourIds.week})
    : (sltWeeksByStart(state)[dateKey] ?? none);
export const sltWeekStatusFromDateKey = (state: RootState, properties: {dateKey: DateKey}) =>
  sltWeekFromDateKey(state, properties).status;
export const sltIsWeekUnpublished = (state: RootState, properties: {dateKey: DateKey}) =>
  sltWeekStatusFromDateKey(state, properties) !== WEEK_STATUS.PUBLISHED;
