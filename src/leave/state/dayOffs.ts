import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {sltCurrOrgId, sltCurrUserId} from '../../auth/state/selectors';
import type {DateKey} from '../../core/dates';
import {entitySlice, receivedRecords, toEach, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {by, firstValue, groupBy} from '../../core/values';
import {DayOffApplicationStatus, DayType} from '../../store/enums';
import {dayOffApplicationsSchemaKey, dayOffsSchemaKey} from '../../store/schemas';
import {
  approveDayOffApplicationFamily,
  createDayOff,
  deleteDayOff,
  fetchDayOff,
  rejectDayOffApplicationFamily,
  updateDayOff,
  type AskedDayOffs,
} from './actions';
import type {DayOffApplication} from './applications';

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
  DayOffApplication?: DayOffApplication | null;
  dayOffAdjustmentBalanceId?: string | null;
}

interface DayOffsState extends ListState<DayOff> {
  readonly isFetching: boolean;
  readonly isUpdating: boolean;
  /** The text of the last failure. */
  readonly error: string;
}

/** What the service no longer lists on these days, for those who were asked for, is gone there too. */
const dropOutdated = (state: DayOffsState, action: ReceivedAction<unknown, AskedDayOffs>) => {
  const {from = '', to = '', userIds} = action.meta ?? {};
  const received = receivedRecords(action, dayOffsSchemaKey) ?? {};
  const isGone = ({id, date, userId}: DayOff) =>
    !(id in received) && (!userIds || userIds.includes(userId)) && from <= date && date <= to;
  return {...state, list: Object.fromEntries(Object.entries(state.list).filter(([, dayOff]) => !isGone(dayOff)))};
};

/** A decision on an application replaces the days that it has given so far. */
const replaceDays =
  (isKept: (id: string, application: {DayOffs?: readonly string[]}) => boolean) =>
  (state: DayOffsState, action: ReceivedAction) => {
    const decided = firstValue(
      receivedRecords<{id: string; DayOffs?: readonly string[]}>(action, dayOffApplicationsSchemaKey),
    );
    if (!decided) return state;
    const kept = Object.entries(state.list).filter(
      ([id, {applicationId}]) => applicationId !== decided.id || isKept(id, decided),
    );
    return {...state, list: Object.fromEntries(kept)};
  };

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
    [fetchDayOff.success.type]: dropOutdated,
    [approveDayOffApplicationFamily.success.type]: replaceDays((id, {DayOffs}) => DayOffs?.includes(id) ?? true),
    [rejectDayOffApplicationFamily.success.type]: replaceDays(() => false),
  },
});

const order: readonly DayType[] = [DayType.FULLDAY, DayType.HALFDAY, DayType.HALFDAYPM];
const byDayType = by<DayOff>(({dayType}) => (order.includes(dayType) ? order.indexOf(dayType) : null));
const keyOf = ({userId, date}: {userId: string; date: DateKey}) => `${userId} ${date}`;
const none: readonly DayOff[] = [];

export const getDayOffList = ({entities}: RootState) => entities.dayOffs.list;
export const getDayOffError = ({entities}: RootState) => entities.dayOffs.error;
export const getDayOffUpdating = ({entities}: RootState) => entities.dayOffs.isUpdating;
/** Every row of a schedule asks for its person's day: one index answers them all. */
const sltDayOffsByUserAndDate = createSelector([getDayOffList], list =>
  groupBy(Object.values(list).sort(byDayType), keyOf),
);
/** A person's leave on one day: the full day before the halves. */
export const getUserDayDayOffs = (state: RootState, {userId, dateKey}: {userId: string; dateKey: DateKey}) =>
  sltDayOffsByUserAndDate(state)[keyOf({userId, date: dateKey})] ?? none;

export const sltDayOffTypeShortFormFromId = ({entities}: RootState, {typeId}: {typeId: string}) =>
  entities.dayOffTypes.list[typeId]?.shortForm ?? '';

/** The leave days of the signed-in user, by date. An application that was declined gives none. */
export const getOwnDayOffs = createSelector(
  [getDayOffList, ({entities}: RootState) => entities.dayOffApplications.list, sltCurrUserId, sltCurrOrgId],
  (list, applications, userId, orgId) =>
    Object.values(list)
      .filter(dayOff => dayOff.userId === userId && dayOff.organisationId === orgId)
      .filter(({applicationId}) => applications[applicationId ?? '']?.status !== DayOffApplicationStatus.REJECTED)
      .sort(by(({date}) => date)),
);
