import {named, type ValueOf} from '../../core/named';

/** What somebody does at the clock. A request stands for a shift that is not scheduled. */
export const CicoActionTypes = named(
  'CLOCK_IN',
  'CLOCK_OUT',
  'CLOCK_IN_REQUEST',
  'CLOCK_OUT_REQUEST',
  'AUTO_APPROVED_CLOCK_IN',
  'AUTO_APPROVED_CLOCK_OUT',
  'START_BREAK',
  'END_BREAK',
  'UNSCHEDULED_START_BREAK',
  'UNSCHEDULED_END_BREAK',
  'WORK_MORE',
);
export type CicoActionType = ValueOf<typeof CicoActionTypes>;
