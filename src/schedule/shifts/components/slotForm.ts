import type {Moment} from 'moment';
import {getTimeDiffInMins, type OrgMomenttz} from '@/core/dates';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';
import {getSchedBreakMins} from '@/store/schedule/shifts/scheduledBreaks';
import {getBreakStartEndFromShiftSlot, moveBreakIntoShift} from '@/store/schedule/shifts/shiftBreaks';

/** One person's slot in a shift, while it is changed. */
export interface SlotFormState {
  timeStart: Moment;
  timeEnd: Moment;
  /** In minutes, as typed. */
  breakOverride: string;
  isScheduledBreak: boolean;
  breakTimeStart: Moment;
  breakTimeEnd: Moment;
  note: string | null;
  /** Missing until the tags are changed. */
  shiftTagIds?: readonly string[];
}

export const createSlotFormState = (slot: ShiftSlot, shift: Shift, momenttz: OrgMomenttz): SlotFormState => {
  const {breakTimeStart, breakTimeEnd, note} = slot;
  const minutes = getSchedBreakMins(slot, shift);
  const {defaultBreakStartTime, defaultBreakEndTime} = getBreakStartEndFromShiftSlot(momenttz, slot, minutes);
  return {
    timeStart: momenttz(slot.timeStart),
    timeEnd: momenttz(slot.timeEnd),
    breakOverride: String(minutes),
    isScheduledBreak: Boolean(breakTimeStart && breakTimeEnd),
    breakTimeStart: breakTimeStart ? momenttz(breakTimeStart) : defaultBreakStartTime,
    breakTimeEnd: breakTimeEnd ? momenttz(breakTimeEnd) : defaultBreakEndTime,
    note: note ?? null,
  };
};

/** Turns the form into changes for the service, which keeps a slot's times in minutes after those of its shift. */
export const toSlotChanges = (form: SlotFormState, {timeStart, timeEnd}: Shift) => {
  const {breakOverride, isScheduledBreak, note, shiftTagIds} = form;
  const {breakTimeStart, breakTimeEnd} = moveBreakIntoShift(form);
  return {
    startOffset: getTimeDiffInMins(timeStart, form.timeStart),
    endOffset: getTimeDiffInMins(timeEnd, form.timeEnd),
    breakOverride: Number(breakOverride),
    breakTimeStart: isScheduledBreak ? breakTimeStart.toISOString() : null,
    breakTimeEnd: isScheduledBreak ? breakTimeEnd.toISOString() : null,
    note,
    shiftTagIds,
  };
};
