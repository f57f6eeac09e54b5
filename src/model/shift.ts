import {entity} from '@/core/normalise';
import {clockRecordsSchema} from './clockRecord';
import {roleSchema} from './role';
import type {AttendanceMethod} from './section';
import {shiftRecordSchema} from './shiftRecord';
import {requestSchema} from './shiftRequest';
import {shiftSlotSchema, shiftSlotsSchemaKey} from './shiftSlot';

/** The shift form offers them in this order; a shift holds the value. */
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

export interface Shift {
  id: string;
  weekId: string;
  sectionId?: string;
  organisationId?: string;
  timeStart: string;
  timeEnd: string;
  /** In minutes. */
  breakTime?: number | null;
  attendanceMethod?: AttendanceMethod;
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
  name?: string | null;
  color?: string | null;
  shiftCategoryId?: string | null;
  ShiftSlots?: readonly string[];
  ShiftAvailabilityRequests?: readonly string[];
  /** In some replies the week's id, in others left out. */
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
