import {entitySlice, receivedRecords, toEach, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {dayOffApplicationsSchemaKey, dayOffsSchemaKey, type DayOff} from '@/model/leave';
import {
  approveDayOffApplicationFamily,
  createDayOff,
  deleteDayOff,
  fetchDayOff,
  rejectDayOffApplicationFamily,
  updateDayOff,
  type AskedDayOffs,
} from './actions';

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
