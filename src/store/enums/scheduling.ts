import {named, type ValueOf} from '../../core/named';

export const ApplicationFlags = named('VANTOR_OTP_ENABLED', 'ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED');

/** How a clock event is proved. */
export const TimeclockMethods = named('GPS', 'WIFI', 'GEOFENCED', 'QR', 'PHOTO');
export type TimeclockMethod = ValueOf<typeof TimeclockMethods>;

/** Whether a section's staff follow a weekly schedule, recurring rules, or come as they like. */
export const AttendanceMethods = named('SCHEDULE', 'AUTO_ASSIGN', 'AUTO_APPROVE');
export type AttendanceMethod = ValueOf<typeof AttendanceMethods>;

/** ECO is an early clock-out. */
export const ShiftRecordStatus = named('LATE', 'ABSENT', 'ECO', 'LATE_AND_ECO');
export type ShiftRecordStatus = ValueOf<typeof ShiftRecordStatus>;

export const QuestionType = named('TEXT', 'NUMBER', 'ATTACHMENT_LINK', 'CHECKBOX', 'RADIO');
export type QuestionType = ValueOf<typeof QuestionType>;

/** What the proof of a clock event belongs to. */
export const ValidatableType = named('CLOCK_RECORD', 'BREAK_IN_RECORD', 'BREAK_OUT_RECORD');
export type ValidatableType = ValueOf<typeof ValidatableType>;

export const EditAttendanceRequestStatuses = named('PENDING', 'APPROVED', 'REJECTED');
export type EditAttendanceRequestStatus = ValueOf<typeof EditAttendanceRequestStatuses>;

export const WorkMoreRequestStatuses = named('APPROVED', 'PENDING', 'OUTDATED', 'REJECTED');
export type WorkMoreRequestStatus = ValueOf<typeof WorkMoreRequestStatuses>;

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

/** Reads both ways: the number of a name, the name of a number. */
export const ShiftRecordTagType = {
  SPECIAL_RATES: 0,
  SYSTEM_GENERATED: 1,
  SPECIAL_TAG: 2,
  0: 'SPECIAL_RATES',
  1: 'SYSTEM_GENERATED',
  2: 'SPECIAL_TAG',
} as const;

export const TagLabel = {WEEKEND: 'W', EVENT: 'E', ABSENT: 'Abst', LATE: 'Late', ECO: 'ECO'} as const;

/** Whether a special tag counts the hours of the tagged records or the records themselves. */
export const TagType = named('COUNT_HOURS', 'COUNT_OCCURRENCE');
export type TagType = ValueOf<typeof TagType>;

export const TaggableModels = {SHIFT: 'Shift', SHIFT_SLOT: 'ShiftSlot', SHIFT_RECORD: 'ShiftRecord'} as const;
export type TaggableModel = ValueOf<typeof TaggableModels>;

export const SPECIAL_TAGS = 'specialTags';

/** What work hours are computed for. */
export const WorkableType = named('SHIFTRECORD', 'DAYOFF');

type Fields = Record<string, unknown> | null | undefined;
const has = (value: unknown, field: string) =>
  typeof value === 'object' && value !== null && (value as Record<string, unknown>)[field] !== undefined;

export const isShiftSlotWTime = (value: unknown) => has(value, 'shiftId') && has(value, 'roleId');
export const isOneOffRateDate = (value: unknown): value is {date: string} => has(value, 'date');
export const isWeeklyRateDay = (value: unknown): value is {day: string} => has(value, 'day');
/** Work hours of a shift record know when work started; those of a day off don't. */
export const isShiftRecordCalculationInput = (input: Fields) => Boolean(input?.actualStartTime);
