/*
 * Lets employees confirm their attendance and managers correct it. A shift record points to the
 * clock records that count, and a correction adds a new clock record and moves the pointer, so
 * what was really clocked is kept. Both changing routes do their checks on times first and write
 * afterwards, then build the reply from the stored state.
 */
import moment from 'moment-timezone';
import type {TimecardUpdate} from '@/store/timesheet/timesheetsApi';
import {attendanceReply, recordReply, slotReply, tagsOf} from '../attendanceReplies';
import {recordOf, type StoredSlot} from '../demo/attendance';
import {specialTags} from '../demo/specialTags';
import {add} from '../demo/table';
import {findRow, forManagers, found, Refusal, type Call, type Resource} from '../resource';
import {auditChange, setTags} from './auditTrails';

/** Puts a corrected time in the place of the clocked one. With null, neither counts any more. */
const correct = (call: Call, slot: StoredSlot, side: 'CLOCK_IN' | 'CLOCK_OUT', time: string | null) => {
  const {demo, userId: createdBy} = call;
  const {sectionId, id: shiftSlotId} = slot;
  const {id} = add(demo.clockRecords, {
    recordType: `${side}_OVERRIDE`,
    time,
    createdAt: demo.time().toISOString(),
    createdBy,
    sectionId,
    shiftSlotId,
    clockRequestId: null,
    CicoValidation: null,
  });
  // From here on the new record counts for this side. The other side keeps its pointer.
  recordOf(demo, slot)[side === 'CLOCK_IN' ? 'clockInId' : 'clockOutId'] = id;
};

/** The attendance of single shifts: employees acknowledge it, managers correct and tag it. */
export const shiftRecords: Resource = {
  'POST /shift-records/acknowledge': (call: Call<{ids: string[]}>) => {
    const {demo, userId, body} = call;
    const slots = body.ids.map(id => {
      const slot = findRow(call, demo.shiftSlots, findRow(call, demo.shiftRecords, id).shiftSlotId);
      return found(slot.userId === userId && slot);
    });
    // One shift that is still running refuses the whole list, before any is acknowledged. A shift
    // that ends at this very moment passes.
    if (slots.some(({timeEnd}) => moment(timeEnd).isAfter(demo.time()))) {
      throw new Refusal(400, 'This shift has not ended yet');
    }
    return slots.map(slot => {
      const record = recordOf(demo, slot);
      // Acknowledging again keeps the first time.
      record.acknowledgedAt ??= demo.time().toISOString();
      return recordReply(demo, slot);
    });
  },
  'POST /shift-records/:id/timecard-update': forManagers((call: Call<Omit<TimecardUpdate, 'id'>>) => {
    const {demo, body} = call;
    const {clockInTime, clockOutTime, note, breakOverride, specialTagIds} = body;
    const record = findRow(call, demo.shiftRecords);
    const slot = findRow(call, demo.shiftSlots, record.shiftSlotId);
    const {ClockInRecord, ClockOutRecord} = attendanceReply(demo, record);
    // null takes a time away, the clocked one included
    const start = clockInTime === undefined ? ClockInRecord?.time : clockInTime;
    // The time that was not sent is taken from the record, so a single change is checked against
    // it: with a clock-out at 17:00, moving only the clock-in to 18:00 is refused.
    const end = clockOutTime === undefined ? ClockOutRecord?.time : clockOutTime;
    // Equal times are refused too. If either side is missing there is nothing to compare.
    if (start && end && !moment(end).isAfter(start)) throw new Refusal(400, 'The clock-out must be after the clock-in');
    if (clockInTime !== undefined) correct(call, slot, 'CLOCK_IN', clockInTime);
    if (clockOutTime !== undefined) correct(call, slot, 'CLOCK_OUT', clockOutTime);
    if (breakOverride !== undefined) {
      // Has to come before the assignment below, as it reads the old value from the record.
      auditChange(call, {
        auditableId: record.id,
        auditableType: 'ShiftRecord',
        beforeChange: {breakDurationOverride: record.breakDurationOverride},
        afterChange: {breakDurationOverride: breakOverride},
      });
      record.breakDurationOverride = breakOverride;
    }
    // An empty list counts as given and is passed on, while a missing one leaves the tags alone.
    if (specialTagIds) setTags(call, record, specialTagIds);
    if (note !== undefined) slot.note = note;
    // The reply is the record with its slot inside, so the record that the slot would carry in
    // turn is blanked out.
    return {...recordReply(demo, slot), ShiftSlot: {...slotReply(demo, slot), ShiftRecord: undefined}};
  }),

  'GET /special-tags': ({organisationId}) => specialTags.filter(tag => tag.organisationId === organisationId),
  'GET /special-tags/individual-timesheet': forManagers(call => {
    // Despite the plural, the value is looked up as a single id.
    const record = findRow(call, call.demo.shiftRecords, call.query.taggableIds);
    return {[record.id]: tagsOf(record)};
  }),
};
