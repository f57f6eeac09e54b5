import {createAction} from '@reduxjs/toolkit';
import type {DayOff} from '../../leave/state/dayOffs';
import type {Shift} from '../../store/entities/shifts';
import type {ShiftSlot} from '../../store/entities/shiftSlots';

/** What a person does at the time of a slot that they are to take. */
export interface ClashingItems {
  clashingShiftSlots?: readonly (ShiftSlot & {Shift?: Partial<Shift> | null})[];
  clashingDayOffs?: readonly DayOff[];
}

/** The service asks whether to go ahead, since the person is busy at that time: neither a success nor a failure. */
export const shiftSlotClash = createAction('Assign Shift Slot Clash');
