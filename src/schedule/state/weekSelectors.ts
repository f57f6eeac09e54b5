import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {longDayLongDateDisplay, momentFromDateKey, type DateKey} from '../../core/dates';
import {by, keyBy} from '../../core/values';
import {assignShiftAppTourIds} from '../../onboarding/state/actions';
import {sltIsAssignShiftAppTourOn} from '../../onboarding/state/selectors';
import {sltCurrentSectionId} from '../../profile/state/selectors';
import {WEEK_STATUS} from '../../store/constants';
import type {Week} from '../../store/entities/Weeks';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {shiftsWithEntities, type ShiftWithEntities} from '../../store/selectors/shifts';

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
  sltIsAssignShiftAppTourOn(state)
    ? sltWeekFromId(state, {weekId: assignShiftAppTourIds.week})
    : (sltWeeksByStart(state)[dateKey] ?? none);
export const sltWeekStatusFromDateKey = (state: RootState, properties: {dateKey: DateKey}) =>
  sltWeekFromDateKey(state, properties).status;
export const sltIsWeekUnpublished = (state: RootState, properties: {dateKey: DateKey}) =>
  sltWeekStatusFromDateKey(state, properties) !== WEEK_STATUS.PUBLISHED;

/** A week with its shifts, and their slots, in place of the ids. */
export type WeekWithEntities = Omit<Partial<Week>, 'Shifts'> & {Shifts: readonly ShiftWithEntities[]};

export const sltWeekWithEntities = createSelector(
  [sltWeekFromDateKey, shiftsWithEntities],
  (week, shifts): WeekWithEntities => ({...week, Shifts: (week.Shifts ?? []).flatMap(id => shifts[id] ?? [])}),
);
export const sltSlotsInWeek = createSelector([sltWeekWithEntities], ({Shifts}) =>
  Shifts.flatMap(({ShiftSlots}) => ShiftSlots),
);
/** The seven days of the week with what begins on each; nothing when the week has no shifts. */
export const sltDayDetails = createSelector([sltWeekWithEntities, makeOrgMomenttz], ({id, start, Shifts}, momenttz) => {
  if (!id || !start || !Shifts.length) return [];
  const inOrder = [...Shifts].sort(by(({timeStart}) => Date.parse(timeStart)));
  return Array.from({length: 7}, (_item, index) => ({
    day: longDayLongDateDisplay(momentFromDateKey(start).add(index, 'days')),
    data: inOrder.filter(({timeStart}) => momenttz(timeStart).isoWeekday() === index + 1),
  }));
});
