import {momentutc} from '@/core/dates';
import {
  entitySlice,
  mergeFields,
  mergeRecords,
  receivedRecords,
  toEach,
  withoutRecord,
  type ListState,
  type ReceivedAction,
  type Records,
} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {clockRecordsSchemaKey} from '@/model/clockRecord';
import {shiftsSchemaKey} from '@/model/shift';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {
  assignShiftAppTourIds,
  createAssignShiftAppTourShift,
  createFixedCicoAppTourShift,
  createFixedCicoAppTourShiftSlot,
  createScheduledCicoAppTourShift,
  createScheduledCicoAppTourShiftSlot,
  deleteAssignShiftAppTourShiftSlot,
  deleteFixedCicoAppTourShiftSlot,
  deleteScheduledCicoAppTourShiftSlot,
  fixedCicoAppTourIds,
  scheduledCicoAppTourIds,
  timeTrackingAppTourIds,
} from '@/store/onboarding/actions';
import {overrideShiftTimecard} from '@/store/timesheet/actions';
import {
  createShift,
  createWeek,
  directAssignShift,
  directAssignShiftClash,
  fetchSectionShifts,
  fetchShifts,
  fetchShiftsLegacy,
  listOtherSectionShifts,
  showWeek,
  showWeekV3,
  updateShift,
  type DirectAssigned,
} from '../actions';
import {
  assignShiftSlot,
  createShiftSlot,
  fetchClockableShiftSlot,
  readShiftSlots,
  showShiftSlotRequest,
  unassignShiftSlot,
  updateShiftSlot,
} from './shiftSlotActions';
import {shiftSlotClash} from './shiftSlotClash';

interface ShiftSlotsState extends ListState<ShiftSlot> {
  readonly isUpdating: boolean;
  readonly error: unknown;
  /** The signed-in user's own slots that can be clocked, those of a running tour first. */
  readonly ownShiftSlotIds: readonly string[];
}

const DEMO_SLOTS: readonly string[] = [
  scheduledCicoAppTourIds,
  fixedCicoAppTourIds,
  assignShiftAppTourIds,
  timeTrackingAppTourIds,
].map(({shiftSlot}) => shiftSlot);

const idsOf = (action: ReceivedAction) => Object.keys(receivedRecords(action, shiftSlotsSchemaKey) ?? {});

const updateFirst = (state: ShiftSlotsState, action: ReceivedAction) =>
  mergeFields(state, firstValue(receivedRecords<ShiftSlot>(action, shiftSlotsSchemaKey)));

/** A week is shown with all seats of its shifts: one that is missing was taken out, maybe by somebody else. */
const dropDeleted = (state: ShiftSlotsState, action: ReceivedAction): ShiftSlotsState => {
  const shifts = receivedRecords(action, shiftsSchemaKey) ?? {};
  const shown = receivedRecords(action, shiftSlotsSchemaKey) ?? {};
  const isThere = ([id, {shiftId}]: [string, ShiftSlot]) => !(shiftId in shifts) || id in shown;
  return {...state, list: Object.fromEntries(Object.entries(state.list).filter(isThere))};
};

const takeDemoSlot = (state: ShiftSlotsState, action: ReceivedAction) => ({...state, ownShiftSlotIds: idsOf(action)});

const dropDemoSlot = (state: ShiftSlotsState, {payload: {id}}: ReceivedAction<{id: string}>) => ({
  ...state,
  list: withoutRecord(state.list, id),
  ownShiftSlotIds: state.ownShiftSlotIds.filter(own => own !== id),
});

const failing = [createShiftSlot, assignShiftSlot, unassignShiftSlot, listOtherSectionShifts];
const changing = [...failing, showShiftSlotRequest, readShiftSlots, updateShiftSlot, directAssignShift];

export const shiftSlots = entitySlice<ShiftSlot, ShiftSlotsState>(shiftSlotsSchemaKey, {
  initial: {isUpdating: false, error: '', ownShiftSlotIds: []},
  merge: [
    unassignShiftSlot.success,
    createShiftSlot.success,
    createScheduledCicoAppTourShiftSlot,
    createFixedCicoAppTourShiftSlot,
    fetchClockableShiftSlot.success,
    createWeek.success,
    showWeek.success,
    showWeekV3.success,
    createShift.success,
    createScheduledCicoAppTourShift,
    createFixedCicoAppTourShift,
    createAssignShiftAppTourShift,
    fetchShiftsLegacy.success,
    fetchShifts.success,
    fetchSectionShifts.success,
    updateShift.success,
    listOtherSectionShifts.success,
  ],
  busy: {isUpdating: changing},
  failure: {error: failing},
  on: {
    ...toEach([showWeek.success, showWeekV3.success], dropDeleted),
    ...toEach(
      changing.map(({request}) => request),
      (state: ShiftSlotsState) => ({...state, error: ''}),
    ),
    [showShiftSlotRequest.success.type]: updateFirst,
    [updateShiftSlot.success.type]: updateFirst,
    [assignShiftSlot.success.type]: updateFirst,
    [createScheduledCicoAppTourShiftSlot.type]: takeDemoSlot,
    [createFixedCicoAppTourShiftSlot.type]: takeDemoSlot,
    [deleteScheduledCicoAppTourShiftSlot.type]: dropDemoSlot,
    [deleteFixedCicoAppTourShiftSlot.type]: dropDemoSlot,
    [deleteAssignShiftAppTourShiftSlot.type]: dropDemoSlot,
    [readShiftSlots.success.type]: (state, {payload}: ReceivedAction<readonly string[]>) => {
      const read = momentutc().toISOString();
      const seen = payload.flatMap(id => state.list[id] ?? []).map(slot => [slot.id, {...slot, read}] as const);
      return mergeRecords(state, Object.fromEntries(seen));
    },
    [fetchClockableShiftSlot.success.type]: (state, action: ReceivedAction) => ({
      ...state,
      ownShiftSlotIds: [...state.ownShiftSlotIds.filter(id => DEMO_SLOTS.includes(id)), ...idsOf(action)],
    }),
    // the reply's clock records belong to its one slot
    [overrideShiftTimecard.success.type]: (state, action: ReceivedAction) => {
      const [id = '', ...others] = idsOf(action);
      const slot = state.list[id];
      if (!slot || others.length) return state;
      const clockRecords = Object.keys(receivedRecords(action, clockRecordsSchemaKey) ?? {});
      return mergeFields(state, {...slot, ClockRecords: [...new Set([...(slot.ClockRecords ?? []), ...clockRecords])]});
    },
    [directAssignShift.success.type]: (state, {payload}: ReceivedAction<DirectAssigned>) =>
      mergeRecords(state, payload.assignedSlot[shiftSlotsSchemaKey] as Records<ShiftSlot> | undefined),
    ...toEach([directAssignShiftClash, shiftSlotClash], (state: ShiftSlotsState) => ({...state, isUpdating: false})),
  },
});
