import {localDate} from './attendance';
import type {ShiftSlot} from './demo/attendance';
import {placeOf} from './demo/staff';
import {where} from './demo/table';
import {Refusal, type Call} from './resource';

/** Gives a seat to the person whom the call names. Nobody works in two places at once or on leave, unless the manager wants it. */
export const assign = (
  {demo, organisationId, body}: Pick<Call, 'demo' | 'organisationId' | 'body'>,
  slot: ShiftSlot,
) => {
  const userId = String(body.userId);
  if (!placeOf(demo, organisationId, userId)) throw new Refusal(404, 'User not found');
  const clashingShiftSlots = where(demo.shiftSlots, {userId})
    .filter(({id, shiftId}) => id !== slot.id && shiftId !== slot.shiftId)
    .filter(other => other.timeStart < slot.timeEnd && slot.timeStart < other.timeEnd)
    .map(other => ({...other, Shift: demo.shifts.get(other.shiftId)}));
  const date = localDate(demo, organisationId, slot.timeStart);
  const clashingDayOffs = where(demo.leaveDays, {organisationId, userId, date});
  if (!body.ignoreClash && (clashingShiftSlots.length || clashingDayOffs.length)) {
    const message = 'Cannot assign user because they have a clashing shift';
    throw new Refusal(409, message, undefined, {clashingShiftSlots, clashingDayOffs});
  }
  slot.userId = userId;
  slot.read = null;
};
