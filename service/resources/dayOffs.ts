/*
 * Lists days of leave and lets managers add, change and delete them directly, without an
 * application. Before a day is added, it is checked against the person's other leave and then
 * against their shifts. The shift check, settleShifts, also serves the approval of applications,
 * so its refusal and its reply have to suit both.
 */
import type {DayOff} from '@/model/leave';
import type {DayOffFields} from '@/store/leave/actions';
import type {DayOffApproval} from '@/store/leave/applicationsApi';
import {localDate, slotReply} from '../attendanceReplies';
import {placeId} from '../demo/staff';
import {add, where} from '../demo/table';
import {change, findRow, forManagers, maySee, Refusal, type Call, type Resource} from '../resource';

/**
 * The names handed to change for POST and PUT. The flags about clashing shifts come in the same
 * body and are not among them.
 */
const FIELDS = ['typeId', 'dayType', 'reason', 'hours', 'date', 'dayOffAdjustmentBalanceId'] as const;

/**
 * Decides about the shifts that a person has on days of leave. The manager says whether they are kept or taken off;
 * until then the leave is refused.
 */
export const settleShifts = (
  {demo, organisationId}: Pick<Call, 'demo' | 'organisationId'>,
  userId: string,
  dates: readonly string[],
  {
    ignoreClashingShiftSlots,
    unassignClashingShiftSlots,
  }: Pick<DayOffApproval, 'ignoreClashingShiftSlots' | 'unassignClashingShiftSlots'>,
) => {
  // A shift belongs to the local date on which it starts, so one from 22:00 to 02:00 clashes only
  // with leave on the first day.
  const slots = where(demo.shiftSlots, {organisationId, userId}).filter(({timeStart}) =>
    dates.includes(localDate(demo, organisationId, timeStart)),
  );
  // With clashes, ignoreClashingShiftSlots is needed to go on at all. Alone it keeps the shifts;
  // together with unassignClashingShiftSlots it empties the slots, which stay in their shifts
  // without a person.
  if (slots.length && !ignoreClashingShiftSlots) {
    const clashingShiftSlots = slots.map(slot => ({...slot, Shift: demo.shifts.get(slot.shiftId)}));
    throw new Refusal(409, 'This staff has shifts on this day.', undefined, {clashingShiftSlots});
  }
  if (!unassignClashingShiftSlots) return {};
  for (const slot of slots) slot.userId = null;
  return {unassignedShiftSlots: slots.map(slot => slotReply(demo, slot))};
};

/** Days of leave, and how managers give them. */
export const dayOffs: Resource = {
  /** The leave of everybody, or of one person. Employees may ask only for their own. */
  'GET /dayOffs': call => {
    const {demo, organisationId, query} = call;
    // The bounds may carry a time, so only their first ten characters are compared with the stored
    // date. Despite its name, userIds is matched as a single id.
    const {from = '', to = '9999', userIds} = query;
    if (!maySee(call, userIds ?? '')) throw new Refusal(403, 'Only managers can see this');
    return where(demo.leaveDays, {organisationId, ...(userIds && {userId: userIds})})
      .filter(({date}) => from.slice(0, 10) <= date && date <= to.slice(0, 10))
      .map(day => ({...day, DayOffApplication: demo.leaveApplications.get(day.applicationId ?? '') ?? null}));
  },
  'POST /dayOffs': forManagers((call: Call<DayOffFields & {userId: string}>) => {
    const {demo, organisationId, body} = call;
    const {userId} = findRow(call, demo.orgUsers, placeId(organisationId, body.userId));
    const {date, dayType} = body;
    // A full day clashes with any leave on that date, a half day only with a full day or the same
    // half. HALFDAY and HALFDAYPM can stand side by side.
    const clashingDayOffs = where(demo.leaveDays, {organisationId, userId, date}).filter(
      other => [other.dayType, dayType].includes('FULLDAY') || other.dayType === dayType,
    );
    if (clashingDayOffs.length) {
      throw new Refusal(409, 'This staff already has leave on this day.', undefined, {clashingDayOffs});
    }
    // Comes before add, so that a refusal over shifts stores no leave.
    const unassigned = settleShifts(call, userId, [date], body);
    const dayOff = change({userId, applicationId: null} as DayOff, body, ...FIELDS);
    return {dayOff: add(demo.leaveDays, {...dayOff, organisationId}), ...unassigned};
  }),
  'PUT /dayOffs/:id': forManagers((call: Call<DayOffFields>) =>
    change<DayOff>(findRow(call, call.demo.leaveDays), call.body, ...FIELDS),
  ),
  'DELETE /dayOffs/:id': forManagers(call => {
    const dayOff = findRow(call, call.demo.leaveDays);
    call.demo.leaveDays.delete(dayOff.id);
    return dayOff;
  }),
};
