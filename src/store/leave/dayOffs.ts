import {
  entitySlice,
  filterRecords,
  firstReceived,
  receivedRecords,
  when,
  type Entities,
  type ListState,
} from '@/core/entitySlice';
import {dayOffApplicationsSchemaKey, dayOffsSchemaKey, type DayOff} from '@/model/leave';
import {
  approveDayOffApplicationFamily,
  createDayOff,
  deleteDayOffFamily,
  fetchDayOff,
  rejectDayOffApplicationFamily,
  updateDayOffFamily,
} from './actions';

interface DayOffsState extends ListState<DayOff> {
  readonly isFetching: boolean;
  readonly isUpdating: boolean;
  /** The text of the last failure. */
  readonly error: string;
}

/** After a decision on an application, keeps only those of its days that pass `isKept`. */
const replaceDays =
  (isKept: (id: string, application: {DayOffs?: readonly string[]}) => boolean) =>
  (state: DayOffsState, {payload}: {payload: Entities}) => {
    const decided = firstReceived<{id: string; DayOffs?: readonly string[]}>(payload, dayOffApplicationsSchemaKey);
    if (!decided) return state;
    const list = filterRecords(
      state.list,
      ({id, applicationId}) => applicationId !== decided.id || isKept(id, decided),
    );
    return {...state, list};
  };

const writes = [createDayOff, updateDayOffFamily, deleteDayOffFamily];
const families = [fetchDayOff, ...writes];

export const dayOffs = entitySlice<DayOff, DayOffsState>(dayOffsSchemaKey, {
  initial: {isFetching: false, isUpdating: false, error: ''},
  merge: [
    fetchDayOff.success,
    approveDayOffApplicationFamily.success,
    createDayOff.success,
    updateDayOffFamily.success,
  ],
  remove: [deleteDayOffFamily.success],
  busy: {isFetching: [fetchDayOff], isUpdating: writes},
  on: [
    when(
      families.map(({request}) => request),
      () => ({error: ''}),
    ),
    when(
      families.map(({failure}) => failure),
      (_state, {payload}) => ({error: String(payload ?? '')}),
    ),
    // a leave day that fits the request but is missing from the reply no longer exists
    when(fetchDayOff.success, (state, {payload, meta}) => {
      const {from = '', to = '', userIds} = meta ?? {};
      const received = receivedRecords(payload, dayOffsSchemaKey) ?? {};
      const isGone = ({id, date, userId}: DayOff) =>
        !(id in received) && (!userIds || userIds.includes(userId)) && from <= date && date <= to;
      return {list: filterRecords(state.list, dayOff => !isGone(dayOff))};
    }),
    when(
      approveDayOffApplicationFamily.success,
      replaceDays((id, {DayOffs}) => DayOffs?.includes(id) ?? true),
    ),
    when(
      rejectDayOffApplicationFamily.success,
      replaceDays(() => false),
    ),
  ],
});
