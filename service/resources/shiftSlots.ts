/*
 * Serves the endpoints that list, read, change, create and fill single shift slots. Most handlers
 * find a stored slot, change that row in place and answer with a reply built from it, so the order
 * of writes within a handler matters. The assign endpoints here and the direct assignment of
 * shifts share the two exported functions, which refuse clashes before they write a person into a
 * slot.
 */
import moment from 'moment-timezone';
import type {ShiftSlotChanges} from '@/store/schedule/shifts/shiftSlotsApi';
import {detailOf, localDate, localTime, slotReply} from '../attendanceReplies';
import type {Demo} from '../demo';
import {addSlot, recordOf, type StoredShift, type StoredSlot} from '../demo/attendance';
import {placeOf} from '../demo/staff';
import {where} from '../demo/table';
import {findRow, forManagers, Refusal, type Call, type Resource} from '../resource';
import {auditSlot, setTags} from './auditTrails';

/**
 * People can clock in and out of today's slots and of those that begin soon after midnight,
 * and of earlier ones that are still open or that they left today.
 */
const isClockable = (demo: Demo, slot: StoredSlot) => {
  const now = localTime(demo, slot.organisationId);
  const today = now.clone().startOf('day');
  const {clockInId, clockOutId} = recordOf(demo, slot);
  // The third argument keeps the fraction of an hour; a whole-number difference would let 12.9
  // hours pass as 12. A slot that ended at 22:00 with no clock-out stays open until 10:00.
  const isOpen = clockInId !== null && !clockOutId && now.diff(slot.timeEnd, 'hours', true) <= 12;
  // Without a clock-out record the slot's own end counts. If a slot ended at 23:00 and its
  // clock-out was recorded at 00:20, it still belongs to the new day.
  const left = demo.clockRecords.get(clockOutId ?? '')?.createdAt ?? slot.timeEnd;
  // The later of the two limits wins: at 10:00 it is the end of the day, at 22:00 it is 02:00, so
  // a slot that begins at 01:00 is already listed.
  const soon = moment.max(now.clone().endOf('day'), now.clone().add(4, 'hours'));
  return soon.isAfter(slot.timeStart) && (isOpen || today.isBefore(slot.timeEnd) || today.isBefore(left));
};

const idsOf = (rows: readonly {id: string}[]) => rows.map(({id}) => id);

/** A slot with its shift and week. These name their other slots and shifts by id only. */
const clockableReply = (demo: Demo, slot: StoredSlot) => {
  const {shiftId} = slot;
  const {weekId} = demo.shifts.get(shiftId) ?? {};
  return {
    ...slotReply(demo, slot),
    Shift: {
      ...demo.shifts.get(shiftId),
      ShiftSlots: idsOf(where(demo.shiftSlots, {shiftId})),
      Week: {...demo.weeks.get(weekId ?? ''), Shifts: idsOf(where(demo.shifts, {weekId}))},
    },
    Section: demo.sections.get(slot.sectionId),
    OrganisationDetail: detailOf(demo, slot.organisationId),
  };
};

interface Assignment {
  userId: string;
  /**
   * Lifts only the clash check; the person still needs a place in the organisation.
   */
  ignoreClash?: boolean;
}
/**
 * Gives a slot to the person whom the call names, and returns it.
 * A person who works elsewhere at that time or is on leave is refused, unless the manager insists.
 */
export const assign = (
  {demo, organisationId, body}: Pick<Call<Assignment>, 'demo' | 'organisationId' | 'body'>,
  slot: StoredSlot,
) => {
  const {userId} = body;
  if (!placeOf(demo, organisationId, userId)) throw new Refusal(404, 'User not found');
  // Other slots of the same shift are no clash, so a person can change seats within a shift. Both
  // comparisons are strict: a slot that ends at 09:00 and one that starts at 09:00 go together.
  // The times compare as text, so they must share one ISO format.
  const clashingShiftSlots = where(demo.shiftSlots, {userId})
    .filter(({id, shiftId}) => id !== slot.id && shiftId !== slot.shiftId)
    .filter(other => other.timeStart < slot.timeEnd && slot.timeStart < other.timeEnd)
    .map(other => ({...other, Shift: demo.shifts.get(other.shiftId)}));
  // Leave is matched with the local date on which the slot starts.
  const date = localDate(demo, organisationId, slot.timeStart);
  const clashingDayOffs = where(demo.leaveDays, {organisationId, userId, date});
  if (!body.ignoreClash && (clashingShiftSlots.length || clashingDayOffs.length)) {
    const message = 'Cannot assign user because they have a clashing shift';
    throw new Refusal(409, message, undefined, {clashingShiftSlots, clashingDayOffs});
  }
  // The stored row itself is changed and returned. The read mark is cleared because it belongs to
  // whoever held the slot before.
  return Object.assign(slot, {userId, read: null});
};

/** Adds a slot to a shift for the person whom the call names. If that person is refused, the slot goes again. */
export const assignNewSlot = (call: Call<Assignment>, shift: StoredShift, roleId: string) => {
  const slot = addSlot(call.demo, shift, {roleId});
  try {
    return assign(call, slot);
  } catch (error) {
    // Without this, each refused attempt would leave one more open slot in the shift.
    call.demo.shiftSlots.delete(slot.id);
    throw error;
  }
};

const slotOf = (call: Call) => findRow(call, call.demo.shiftSlots);

export const shiftSlots: Resource = {
  'GET /own-clockable-shift-slots': ({demo, userId}) =>
    [...demo.shiftSlots.values()]
      .filter(slot => slot.userId === userId && isClockable(demo, slot))
      .sort((one, other) => one.timeStart.localeCompare(other.timeStart))
      .map(slot => clockableReply(demo, slot)),
  'GET /shiftslots/:id': call => slotReply(call.demo, slotOf(call)),
  'PATCH /shiftslots': ({demo, userId, body}: Call<{readUpdates: string[]}>) => {
    // Unknown ids and slots of other people are passed over without an error.
    for (const id of body.readUpdates) {
      const slot = demo.shiftSlots.get(id);
      if (slot?.userId === userId) slot.read = demo.time().toISOString();
    }
  },
  'PATCH /shiftslots/:id': forManagers((call: Call<ShiftSlotChanges>) => {
    const slot = slotOf(call);
    const shift = findRow(call, call.demo.shifts, slot.shiftId);
    const {startOffset, endOffset, shiftTagIds, ...changes} = call.body;
    // A copy, because the slot is changed in place below and the audit needs both states.
    const before = {...slot};
    const moved = (time: string, minutes: number) => moment(time).add(minutes, 'minutes').toISOString();
    Object.assign(slot, changes);
    // Offsets are minutes from the shift's own start, not from the slot's present one: with a
    // shift start of 01:00, -15 gives 00:45. Zero is a real value that puts the slot back on the
    // shift's time, hence the test for undefined. Offsets are applied after the plain changes and
    // so win over them.
    if (startOffset !== undefined) slot.timeStart = moved(shift.timeStart, startOffset);
    if (endOffset !== undefined) slot.timeEnd = moved(shift.timeEnd, endOffset);
    auditSlot(call, before, slot);
    // Tags belong to the slot's attendance record. An empty list passes this test too and reaches
    // setTags.
    if (shiftTagIds) setTags(call, recordOf(call.demo, slot), shiftTagIds);
    return slotReply(call.demo, slot);
  }),
  'POST /shiftslots': forManagers((call: Call<Assignment & {shiftId: string; roleId: string}>) => {
    const {demo, body} = call;
    const shift = findRow(call, demo.shifts, body.shiftId);
    return slotReply(demo, assignNewSlot(call, shift, body.roleId));
  }),
  'POST /shiftslots/:id/assign': forManagers((call: Call<Assignment>) =>
    slotReply(call.demo, assign(call, slotOf(call))),
  ),
  'POST /shiftslots/:id/unassign': forManagers(call => {
    const slot = slotOf(call);
    if (recordOf(call.demo, slot).clockInId) throw new Refusal(400, 'This person has already clocked in');
    slot.userId = null;
    return slotReply(call.demo, slot);
  }),
};
