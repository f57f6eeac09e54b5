import {createAction} from '@reduxjs/toolkit';
import type {DayOff} from '@/model/leave';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';

/** The shifts and the leave that a person has at the time of a slot that they are to take. */
export interface ClashingItems {
  clashingShiftSlots?: readonly (ShiftSlot & {Shift?: Partial<Shift> | null})[];
  clashingDayOffs?: readonly DayOff[];
}

/**
 * Ends an assignment that has neither succeeded nor failed: the person is busy at that time, and the manager decides.
 */
export const shiftSlotClash = createAction('Assign Shift Slot Clash');
