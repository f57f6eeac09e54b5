import {createSelector, weakMapMemoize} from 'reselect';
import {pSltShiftId} from '@/core/propSelectors';
import {groupBy} from '@/core/values';
import type {Role} from '@/model/role';
import type {ShiftSlot} from '@/model/shiftSlot';
import type {RootState} from '@/store/rootReducer';
import {getRoles} from '@/store/team/selectors';
import {
  isClockInType,
  isClockOutType,
  recordsOf,
  sltClockRecords,
} from '@/store/timesheet/timecard/clockRecordSelectors';

const none: Partial<ShiftSlot> = {};
const noSlots: readonly ShiftSlot[] = [];

export const getShiftSlotsList = ({entities}: RootState) => entities.shiftSlots.list;
const sltOwnShiftSlotsIds = ({entities}: RootState) => entities.shiftSlots.ownShiftSlotIds;
export const sltIsShiftSlotsUpdating = ({entities}: RootState) => entities.shiftSlots.isUpdating;
/** @public */ export const sltShiftSlotAssignError = ({entities}: RootState) => entities.shiftSlots.error;

export const sltShiftSlotsGroupedByShiftId = createSelector([getShiftSlotsList], list =>
  groupBy(Object.values(list), ({shiftId}) => shiftId),
);
export const sltShiftSlotsByShiftId = (state: RootState, properties: {shiftId: string}) =>
  sltShiftSlotsGroupedByShiftId(state)[pSltShiftId(state, properties)] ?? noSlots;
/** The slot, or an empty record while it is not loaded. */
export const sltShiftSlotById = (state: RootState, {shiftSlotId}: {shiftSlotId: string}): Partial<ShiftSlot> =>
  getShiftSlotsList(state)[shiftSlotId] ?? none;

/** The slots that the signed-in user may clock, as the service has listed them, whatever their date. */
export const sltOwnShiftSlotsToday = createSelector([getShiftSlotsList, sltOwnShiftSlotsIds], (list, ids) =>
  ids.flatMap(id => list[id] ?? []),
);
/**
 * Returns the same record as long as the slot and its role stay the same, so that a view is drawn again only for its
 * own.
 */
const withRole = weakMapMemoize((slot: ShiftSlot, role: Role | undefined) => ({...slot, Role: role}));
export const slotsWithEntities = createSelector([getShiftSlotsList, getRoles], (list, roles) =>
  Object.fromEntries(Object.entries(list).map(([id, slot]) => [id, withRole(slot, roles[slot.roleId])])),
);
/** @public */ export const sltSlotByIdWithEntities = (state: RootState, {shiftSlotId}: {shiftSlotId: string}) =>
  slotsWithEntities(state)[shiftSlotId];

export const sltHasScheduledShiftWithoutClockRecords = (state: RootState) =>
  sltOwnShiftSlotsToday(state).some(({ClockRecords}) => !ClockRecords?.length);
export const sltIsStillClockedIn = createSelector([sltOwnShiftSlotsToday, sltClockRecords], (slots, clockRecords) =>
  slots.some(slot => {
    const records = recordsOf(slot, clockRecords);
    return records.some(isClockInType) && !records.some(isClockOutType);
  }),
);

/** Whether a record is a slot and not a shift. */
export const isShiftSlot = (record?: object | null): record is ShiftSlot => {
  const {shiftId, timeStart}: Partial<ShiftSlot> = record ?? {};
  return Boolean(shiftId && timeStart);
};
