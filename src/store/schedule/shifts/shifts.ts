import {
  entitySlice,
  mergeFields,
  receivedRecords,
  toEach,
  type ListState,
  type ReceivedAction,
  type Records,
} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {shiftsSchemaKey, type Shift} from '@/model/shift';
import {requestsSchemaKey, type ShiftAvailabilityRequest} from '@/model/shiftRequest';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {weeksSchemaKey} from '@/model/week';
import {
  createAssignShiftAppTourShift,
  createFixedCicoAppTourShift,
  createScheduledCicoAppTourShift,
  deleteAssignShiftAppTourShift,
  deleteFixedCicoAppTourShift,
  deleteScheduledCicoAppTourShift,
} from '@/store/onboarding/actions';
import {
  bulkCreateRequests,
  createAlertRequest,
  createShift,
  createWeek,
  deleteShift,
  deleteWeek,
  directAssignShift,
  fetchSectionShifts,
  fetchShiftRequest,
  fetchShifts,
  fetchShiftsLegacy,
  forgetShift,
  forgetWeek,
  listOtherSectionShifts,
  listOwnShifts,
  showWeek,
  showWeekV3,
  updateShift,
  type DirectAssigned,
} from '../actions';
import {createShiftSlot, fetchClockableShiftSlot} from './shiftSlotActions';

interface ShiftsState extends ListState<Shift> {
  /** A change to a shift is on its way. */
  readonly isUpdating: boolean;
  /** The list is loading. */
  readonly isFetching: boolean;
  /** The signed-in user's shifts as they were listed last: one that was taken away stays in `list`. */
  readonly ownShiftIds?: readonly string[];
  readonly error?: unknown;
}

const union = (...lists: (readonly string[] | undefined)[]) => [...new Set(lists.flatMap(ids => ids ?? []))];

/** Appends each child's id to the list that its shift keeps of them; a shift that is not stored is left out. */
const adopt = (
  state: ShiftsState,
  field: 'ShiftSlots' | 'ShiftAvailabilityRequests',
  children: readonly {id: string; shiftId: string}[],
) =>
  children.reduce((next, {id, shiftId}) => {
    const shift = next.list[shiftId];
    return shift ? mergeFields(next, {...shift, [field]: union(shift[field], [id])}) : next;
  }, state);

const keepOnly = (state: ShiftsState, isThere: (shift: Shift) => boolean): ShiftsState => ({
  ...state,
  list: Object.fromEntries(Object.entries(state.list).filter(([, shift]) => isThere(shift))),
});
/** A week is shown with all its shifts: one that is missing was deleted, maybe by somebody else. */
const dropDeleted = (state: ShiftsState, action: ReceivedAction) => {
  const weeks = receivedRecords(action, weeksSchemaKey) ?? {};
  const shown = receivedRecords(action, shiftsSchemaKey) ?? {};
  return keepOnly(state, ({id, weekId}) => !(weekId in weeks) || id in shown);
};

const adoptRequests = (state: ShiftsState, action: ReceivedAction) =>
  adopt(
    state,
    'ShiftAvailabilityRequests',
    Object.values(receivedRecords<ShiftAvailabilityRequest>(action, requestsSchemaKey) ?? {}),
  );

export const shifts = entitySlice<Shift, ShiftsState>(shiftsSchemaKey, {
  initial: {isUpdating: false, isFetching: false},
  merge: [
    fetchShiftsLegacy.success,
    fetchShifts.success,
    listOtherSectionShifts.success,
    fetchClockableShiftSlot.success,
    createWeek.success,
    showWeek.success,
    showWeekV3.success,
    createShift.success,
    createScheduledCicoAppTourShift,
    createFixedCicoAppTourShift,
    createAssignShiftAppTourShift,
  ],
  remove: [
    deleteShift.success,
    forgetShift,
    deleteScheduledCicoAppTourShift,
    deleteFixedCicoAppTourShift,
    deleteAssignShiftAppTourShift,
  ],
  busy: {
    isFetching: [fetchShiftsLegacy, fetchSectionShifts, listOtherSectionShifts],
    isUpdating: [createShift, updateShift, deleteShift],
  },
  failure: {error: [createShift, updateShift, deleteShift, fetchShiftsLegacy, listOtherSectionShifts]},
  on: {
    [listOwnShifts.type]: (state, {payload}: ReceivedAction<readonly string[]>) => ({...state, ownShiftIds: payload}),
    ...toEach([showWeek.success, showWeekV3.success], dropDeleted),
    ...toEach([deleteWeek.success, forgetWeek], (state: ShiftsState, {payload}: ReceivedAction<{id: string}>) =>
      keepOnly(state, ({weekId}) => weekId !== payload.id),
    ),
    [updateShift.success.type]: (state, action: ReceivedAction) =>
      mergeFields(state, firstValue(receivedRecords<Shift>(action, shiftsSchemaKey))),
    // a section's reply holds only the slots of that section's staff
    [fetchSectionShifts.success.type]: (state, action: ReceivedAction) =>
      Object.values(receivedRecords<Shift>(action, shiftsSchemaKey) ?? {}).reduce(
        (next, shift) =>
          mergeFields(next, {...shift, ShiftSlots: union(next.list[shift.id]?.ShiftSlots, shift.ShiftSlots)}),
        state,
      ),
    [createShiftSlot.success.type]: (state, action: ReceivedAction) => {
      const slot = firstValue(receivedRecords<ShiftSlot>(action, shiftSlotsSchemaKey));
      return slot ? adopt(state, 'ShiftSlots', [slot]) : state;
    },
    [directAssignShift.success.type]: (state, {payload}: ReceivedAction<DirectAssigned>) =>
      mergeFields(state, firstValue(payload.assignedSlot[shiftsSchemaKey] as Records<Shift> | undefined)),
    [bulkCreateRequests.success.type]: adoptRequests,
    [createAlertRequest.success.type]: adoptRequests,
    [fetchShiftRequest.success.type]: (state, action: ReceivedAction) => {
      const requests = Object.values(receivedRecords<ShiftAvailabilityRequest>(action, requestsSchemaKey) ?? {});
      const shift = requests[0] && state.list[requests[0].shiftId];
      return shift ? mergeFields(state, {...shift, ShiftAvailabilityRequests: requests.map(({id}) => id)}) : state;
    },
  },
});
