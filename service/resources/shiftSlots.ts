import moment from 'moment-timezone';
import type {ShiftSlotChanges} from '../../src/store/schedule/shifts/shiftSlotsApi';
import {assign} from '../assignment';
import {detailOf, localTime, slotReply} from '../attendance';
import type {Demo} from '../demo';
import {addSlot, recordOf, type ShiftSlot} from '../demo/attendance';
import {where} from '../demo/table';
import {findRow, forManagers, Refusal, type Call, type Resource} from '../resource';
import {auditSlot, setTags} from './auditTrails';

/** Today's slots, those that begin soon after midnight, and earlier ones that are still open or were left today. */
const isClockable = (demo: Demo, slot: ShiftSlot) => {
  const now = localTime(demo, slot.organisationId);
  const today = now.clone().startOf('day');
  const {clockInId, clockOutId} = recordOf(demo, slot);
  const isOpen = clockInId !== null && !clockOutId && now.diff(slot.timeEnd, 'hours', true) <= 12;
  const left = demo.clockRecords.get(clockOutId ?? '')?.createdAt ?? slot.timeEnd;
  const soon = moment.max(now.clone().endOf('day'), now.clone().add(4, 'hours'));
  return soon.isAfter(slot.timeStart) && (isOpen || today.isBefore(slot.timeEnd) || today.isBefore(left));
};

const idsOf = (rows: readonly {id: string}[]) => rows.map(({id}) => id);

/** With its shift and week: these name all that is theirs, but only the caller's own slots come along. */
const clockableReply = (demo: Demo, slot: ShiftSlot) => {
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

const found = (call: Call) => findRow(call, call.demo.shiftSlots, call.parameters.id);

export const shiftSlots: Resource = {
  'GET /own-clockable-shift-slots': ({demo, userId}) =>
    [...demo.shiftSlots.values()]
      .filter(slot => slot.userId === userId && isClockable(demo, slot))
      .sort((one, other) => one.timeStart.localeCompare(other.timeStart))
      .map(slot => clockableReply(demo, slot)),
  'GET /shiftslots/:id': call => slotReply(call.demo, found(call)),
  'PATCH /shiftslots': ({demo, userId, body}) => {
    for (const id of body.readUpdates as string[]) {
      const slot = demo.shiftSlots.get(id);
      if (slot?.userId === userId) slot.read = demo.time().toISOString();
    }
  },
  'PATCH /shiftslots/:id': forManagers(call => {
    const slot = found(call);
    const shift = findRow(call, call.demo.shifts, slot.shiftId);
    const {startOffset, endOffset, shiftTagIds, ...changes} = call.body as ShiftSlotChanges;
    const before = {...slot};
    const moved = (time: string, minutes: number) => moment(time).add(minutes, 'minutes').toISOString();
    Object.assign(slot, changes);
    if (startOffset !== undefined) slot.timeStart = moved(shift.timeStart, startOffset);
    if (endOffset !== undefined) slot.timeEnd = moved(shift.timeEnd, endOffset);
    auditSlot(call, before, slot);
    if (shiftTagIds) setTags(call, recordOf(call.demo, slot), shiftTagIds);
    return slotReply(call.demo, slot);
  }),
  'POST /shiftslots': forManagers(call => {
    const {demo, body} = call;
    const shift = findRow(call, demo.shifts, String(body.shiftId));
    const slot = addSlot(demo, shift, {roleId: String(body.roleId)});
    try {
      assign(call, slot);
    } catch (error) {
      demo.shiftSlots.delete(slot.id);
      throw error;
    }
    return slotReply(demo, slot);
  }),
  'POST /shiftslots/:id/assign': forManagers(call => {
    const slot = found(call);
    assign(call, slot);
    return slotReply(call.demo, slot);
  }),
  'POST /shiftslots/:id/unassign': forManagers(call => {
    const slot = found(call);
    if (recordOf(call.demo, slot).clockInId) throw new Refusal(400, 'This person has already clocked in');
    slot.userId = null;
    return slotReply(call.demo, slot);
  }),
};
