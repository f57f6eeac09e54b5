import type {IsoTime} from '@/core/dates';
import {entity} from '@/core/normalise';
import {clockRecordsSchema} from './clockRecord';
import {roleSchema} from './role';
import type {AttendanceMethod} from './section';
import {shiftRecordSchema} from './shiftRecord';
import {requestSchema} from './shiftRequest';
import {shiftSlotSchema, shiftSlotsSchemaKey} from './shiftSlot';

/** The colours that a shift can have, in the order in which the form offers them: red, green and blue, without "#". */
export const SHIFT_COLOR = {
  LAVENDAR: 'A0ADE8',
  CORNFLOWER: '8DB7EB',
  SAIL: 'B0E4FA',
  WATERLEAF: '94E0E3',
  MINT: '9DEFD1',
  ORANGE: 'FBA772',
  ORCHID: 'DE9889',
  CUPID: 'FBCAD2',
  PEACH: 'FAD8B0',
  SAND: 'F4E489',
} as const;

/** The names of the fields in the form of a shift. */
export const shiftFormFieldNames = {
  START_TIME: 'timeStart',
  END_TIME: 'timeEnd',
  NEW_ROLES: 'shiftSlots',
  BREAK_TIME: 'breakTime',
  COLOR: 'color',
  NAME: 'name',
  COPY_TO: 'copyTo',
  NEW_ROLE_ID: 'role',
  NUMBER_OF_SHIFT_SLOTS: 'numberOfShiftSlots',
  DAY: 'day',
  DATE: 'date',
  REMARKS: 'remarks',
  SECTIONS: 'sections',
  USER_IDS: 'userIds',
  SECTION_ID: 'sectionId',
} as const;

/** Working time that a manager plans on a day, such as 9:00 to 17:00. It has a `ShiftSlot` for each person it needs. */
export interface Shift {
  id: string;
  weekId: string;
  sectionId?: string;
  organisationId?: string;
  timeStart: IsoTime;
  timeEnd: IsoTime;
  /** In minutes. */
  breakTime?: number | null;
  attendanceMethod?: AttendanceMethod;
  /** Set when the break is planned for a fixed time. */
  breakTimeStart?: IsoTime | null;
  breakTimeEnd?: IsoTime | null;
  name?: string | null;
  /** A value of `SHIFT_COLOR`. */
  color?: string | null;
  /** The template that it was made from. */
  shiftCategoryId?: string | null;
  ShiftSlots?: readonly string[];
  ShiftAvailabilityRequests?: readonly string[];
  /** The week's id again. Some replies leave it out. */
  Week?: string;
}

export const shiftsSchemaKey = 'Shifts';
export const shiftSchema = entity(shiftsSchemaKey, {
  ShiftAvailabilityRequests: [requestSchema],
  ShiftSlots: [shiftSlotSchema],
});
export const shiftListSchema = [shiftSchema] as const;
export const directAssignSchema = entity(shiftSlotsSchemaKey, {
  Role: roleSchema,
  Shift: shiftSchema,
  Roles: [roleSchema],
  ClockRecords: [clockRecordsSchema],
  ShiftRecords: shiftRecordSchema,
});
