import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';

// The scheduled break of a slot. `breakOverride` replaces the break of its shift, also with no break at all (0).

type Minutes = number | null | undefined;
export const getSlotBreakTime = (breakTime: Minutes, breakOverride: Minutes) => breakOverride ?? breakTime;
export const getSchedBreakMins = (slot: Partial<ShiftSlot>, shift: Partial<Shift>) =>
  getSlotBreakTime(shift.breakTime, slot.breakOverride) || 0;
export const getSchedBreakHrs = (slot: Partial<ShiftSlot>, shift: Partial<Shift>) =>
  getSchedBreakMins(slot, shift) / 60;
