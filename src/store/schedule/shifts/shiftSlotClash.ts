import {createAction} from '@reduxjs/toolkit';
import type {DayOff} from '@/model/leave';
import type {Shift} from '@/model/shift';
import type {ShiftSlot} from '@/model/shiftSlot';

/** What a person does at the time of a slot that they are to take. */
export interface ClashingItems {
  clashingShiftSlots?: readonly (ShiftSlot & {Shift?: Partial<Shift> | null})[];
  clashingDayOffs?: readonly DayOff[];
}

/** The service asks whether to go ahead, since the person is busy at that time: neither a success nor a failure. */
export const shiftSlotClash = createAction('Assign Shift Slot Clash');
