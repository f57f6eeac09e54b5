import {
  entitySlice,
  filterRecords,
  firstReceived,
  mergeFields,
  mergeRecords,
  receivedRecords,
  when,
  type ListState,
} from '@/core/entitySlice';
import {shiftsSchemaKey, type Shift} from '@/model/shift';
import {requestsSchemaKey, type ShiftAvailabilityRequest} from '@/model/shiftRequest';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {weeksSchemaKey} from '@/model/week';
import {
  bulkCreateRequests,
  createAlertRequest,
  createShift,
  createWeek,
  deleteShiftFamily,
  deleteWeekFamily,
  directAssignShift,
  fetchDayShifts,
  fetchSectionShifts,
  fetchShiftRequest,
  fetchShifts,
  fetchShiftsLegacy,
  forgetShift,
  forgetWeek,
  listOtherSectionShifts,
  listOwnShifts,
  showWeekFamily,
  showWeekV3,
  updateShiftFamily,
} from '../actions';
import {createShiftSlot, fetchClockableShiftSlot} from './shiftSlotActions';

interface ShiftsState extends ListState<Shift> {
  /** True while a change to a shift is being sent. */
  readonly isUpdating: boolean;
  /** True while a list is loading. */
  readonly isFetching: boolean;
  /** The ids of the signed-in user's shifts. A shift that was taken from them may still be in `list`. */
  readonly ownShiftIds?: readonly string[];
  readonly error?: unknown;
}

const union = (...lists: (readonly string[] | undefined)[]) => [...new Set(lists.flatMap(ids => ids ?? []))];

/** Adds the ids of new slots or requests to the lists of their shifts, as far as these are stored. */
const adopt = (
  state: ShiftsState,
  field: 'ShiftSlots' | 'ShiftAvailabilityRequests',
  children: readonly {id: string; shiftId: string}[],
) =>
  children.reduce((next, {id, shiftId}) => {
    const shift = next.list[shiftId];
    return shift ? mergeFields(next, {...shift, [field]: union(shift[field], [id])}) : next;
  }, state);

export const shifts = entitySlice<Shift, ShiftsState>(shiftsSchemaKey, {
  initial: {isUpdating: false, isFetching: false},
  merge: [
    fetchDayShifts.success,
    fetchShifts.success,
    listOtherSectionShifts.success,
    fetchClockableShiftSlot.success,
    createWeek.success,
    showWeekFamily.success,
    showWeekV3.success,
    createShift.success,
  ],
  remove: [deleteShiftFamily.success, forgetShift],
  busy: {
    isFetching: [fetchShiftsLegacy, fetchDayShifts, fetchSectionShifts, listOtherSectionShifts],
    isUpdating: [createShift, updateShiftFamily, deleteShiftFamily],
  },
  failure: {error: [createShift, updateShiftFamily, deleteShiftFamily, fetchShiftsLegacy, listOtherSectionShifts]},
  on: [
    when(listOwnShifts, (_state, {payload}) => ({ownShiftIds: payload})),
    // this reply holds all shifts of the week: a missing one was deleted, perhaps by somebody else
    when([showWeekFamily.success, showWeekV3.success], (state, {payload}) => {
      const weeks = receivedRecords(payload, weeksSchemaKey) ?? {};
      const shown = receivedRecords(payload, shiftsSchemaKey) ?? {};
      return {list: filterRecords(state.list, ({id, weekId}) => !(weekId in weeks) || id in shown)};
    }),
    when([deleteWeekFamily.success, forgetWeek], (state, {payload: {id}}) => ({
      list: filterRecords(state.list, ({weekId}) => weekId !== id),
    })),
    when(updateShiftFamily.success, (state, {payload}) =>
      mergeFields(state, firstReceived<Shift>(payload, shiftsSchemaKey)),
    ),
    // these replies hold only some people's slots, so the known ones are kept
    when([fetchShiftsLegacy.success, fetchSectionShifts.success], (state, {payload}) => {
      const received = Object.values(receivedRecords<Shift>(payload, shiftsSchemaKey) ?? {});
      const joined = received.map(shift => {
        const ShiftSlots = union(state.list[shift.id]?.ShiftSlots, shift.ShiftSlots);
        return [shift.id, {...shift, ShiftSlots}] as const;
      });
      return mergeRecords(state, Object.fromEntries(joined));
    }),
    when(createShiftSlot.success, (state, {payload}) => {
      const slot = firstReceived<ShiftSlot>(payload, shiftSlotsSchemaKey);
      return slot ? adopt(state, 'ShiftSlots', [slot]) : state;
    }),
    when(directAssignShift.success, (state, {payload}) =>
      mergeFields(state, firstReceived<Shift>(payload.assignedSlot, shiftsSchemaKey)),
    ),
    when([bulkCreateRequests.success, createAlertRequest.success], (state, {payload}) => {
      const requests = receivedRecords<ShiftAvailabilityRequest>(payload, requestsSchemaKey) ?? {};
      return adopt(state, 'ShiftAvailabilityRequests', Object.values(requests));
    }),
    when(fetchShiftRequest.success, (state, {payload}) => {
      const requests = Object.values(receivedRecords<ShiftAvailabilityRequest>(payload, requestsSchemaKey) ?? {});
      const shift = requests[0] && state.list[requests[0].shiftId];
      return shift ? mergeFields(state, {...shift, ShiftAvailabilityRequests: requests.map(({id}) => id)}) : state;
    }),
  ],
});
