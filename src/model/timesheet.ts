import {entity, shape} from '@/core/normalise';
import {clockRecordsSchema} from './clockRecord';
import {dayOffWithAdjustmentSchema} from './leave';
import {shiftListSchema} from './shift';
import {shiftFieldResponsesSchema, shiftFieldSchema} from './shiftField';
import {breakRecordSchema, shiftRecordsSchemaKey} from './shiftRecord';
import {shiftSlotSchema} from './shiftSlot';
import {workHoursForTimesheetSchema} from './workHours';

export const shiftRecordTimecardSchema = entity(shiftRecordsSchemaKey, {
  ShiftSlot: shiftSlotSchema,
  BreakRecords: [breakRecordSchema],
  ClockInRecord: clockRecordsSchema,
  ClockOutRecord: clockRecordsSchema,
});
export const timesheetShowSchema = shape({
  DayOffs: [dayOffWithAdjustmentSchema],
  Shifts: shiftListSchema,
  ShiftFields: [shiftFieldSchema],
  ShiftFieldResponses: [shiftFieldResponsesSchema],
  Workhours: [workHoursForTimesheetSchema],
});

/** Hours by pay category, as the service works them out. */
export interface HourBreakdown {
  basic: number;
  overtime: number;
  weekend: number;
  event: number;
  /** Under special tags. */
  special?: number;
  /** No part of a total. */
  breakTime: number;
}
/** How often somebody was late or absent, or left early. */
export interface TimesheetTags {
  late?: number;
  absent?: number;
  eco?: number;
}
/** Days off that the service granted by itself for hours on a shift. */
export interface OffInLieuAward {
  totalOffInLieuAwarded: number;
  dayOffTypeShortName: string;
}
export interface UserTimesheetSummary {
  actual: HourBreakdown;
  scheduled: HourBreakdown;
  /** By shift slot. */
  actualShiftBreakdown: Readonly<Record<string, HourBreakdown>>;
  scheduledShiftBreakdown: Readonly<Record<string, HourBreakdown>>;
  tags?: TimesheetTags;
  /** By shift record. */
  offInLieuCount?: Readonly<Record<string, readonly OffInLieuAward[]>>;
}
