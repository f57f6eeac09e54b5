import {createAction} from '@reduxjs/toolkit';

/** The service asks whether to go ahead, since the person is busy at that time: neither a success nor a failure. */
export const shiftSlotClash = createAction('Assign Shift Slot Clash');
