import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {DateKey} from '../../core/dates';
import {entitySlice, receivedRecords, toEach, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {by, firstValue, groupBy} from '../../core/values';
import {DayType} from '../../store/enums';
import {dayOffApplicationsSchemaKey, dayOffsSchemaKey} from '../../store/schemas';
import {
  approveDayOffApplicationFamily,
  createDayOff,
  deleteDayOff,
  fetchDayOff,
  rejectDayOffApplicationFamily,
  updateDayOff,
} from './actions';

/** One day of leave of one person. */
export interface DayOff {
  id: string;
  userId: string;
  organisationId?: string;
  date: DateKey;
  typeId: string;
  dayType: DayType;
  hours?: number | null;
  reason?: string | null;
  /** The application that it came from; a manager's own assignment has none. */
  applicationId?: string | null;
  dayOffAdjustmentBalanceId?: string | null;
}

interface DayOffsState extends ListState<DayOff> {
  readonly isFetching: boolean;
  readonly isUpdating: boolean;
  /** The text of the last failure. */
  readonly error: string;
}

const writes = [createDayOff, updateDayOff, deleteDayOff];
const families = [fetchDayOff, ...writes];

export const dayOffs = entitySlice<DayOff, DayOffsState>(dayOffsSchemaKey, {
  initial: {isFetching: false, isUpdating: false, error: ''},
  merge: [fetchDayOff.success, approveDayOffApplicationFamily.success, createDayOff.success, updateDayOff.success],
  remove: [deleteDayOff.success],
  busy: {isFetching: [fetchDayOff], isUpdating: writes},
  on: {
    ...toEach(
      families.map(({request}) => request),
      (state: DayOffsState) => ({...state, error: ''}),
    ),
    ...toEach(
      families.map(({failure}) => failure),
      (state: DayOffsState, {payload}: ReceivedAction) => ({...state, error: String(payload ?? '')}),
    ),
    [rejectDayOffApplicationFamily.success.type]: (state, action: ReceivedAction) => {
      const rejected = firstValue(receivedRecords<{id: string}>(action, dayOffApplicationsSchemaKey));
      const kept = Object.entries(state.list).filter(([, {applicationId}]) => applicationId !== rejected?.id);
      return rejected ? {...state, list: Object.fromEntries(kept)} : state;
    },
  },
});

const order: readonly DayType[] = [DayType.FULLDAY, DayType.HALFDAY, DayType.HALFDAYPM];
const byDayType = by<DayOff>(({dayType}) => (order.includes(dayType) ? order.indexOf(dayType) : null));
const keyOf = ({userId, date}: {userId: string; date: DateKey}) => `${userId} ${date}`;
const none: readonly DayOff[] = [];

export const getDayOffList = ({entities}: RootState) => entities.dayOffs.list;
/** Every row of a schedule asks for its person's day: one index answers them all. */
const sltDayOffsByUserAndDate = createSelector([getDayOffList], list =>
  groupBy(Object.values(list).sort(byDayType), keyOf),
);
/** A person's leave on one day: the full day before the halves. */
export const getUserDayDayOffs = (state: RootState, {userId, dateKey}: {userId: string; dateKey: DateKey}) =>
  sltDayOffsByUserAndDate(state)[keyOf({userId, date: dateKey})] ?? none;

export const sltDayOffTypeShortFormFromId = ({entities}: RootState, {typeId}: {typeId: string}) =>
  entities.dayOffTypes.list[typeId]?.shortForm ?? '';
