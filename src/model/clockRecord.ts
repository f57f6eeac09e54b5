import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {Coordinates} from '@/platform/coordinates';

export const CLOCK_RECORD_TYPES = named(
  'CLOCK_IN',
  'CLOCK_OUT',
  'CLOCK_IN_OVERRIDE',
  'CLOCK_OUT_OVERRIDE',
  'CLOCK_OUT_AUTO',
  'CLOCK_OUT_FOR_WMA',
);
export type ClockRecordType = ValueOf<typeof CLOCK_RECORD_TYPES>;

/** What the proof of a clock event belongs to. */
export const ValidatableType = named('CLOCK_RECORD', 'BREAK_IN_RECORD', 'BREAK_OUT_RECORD');
export type ValidatableType = ValueOf<typeof ValidatableType>;

/** The proof of a clock event. */
export interface CicoValidation {
  id?: string;
  validatableType?: ValidatableType;
  CicoGeoData?: Coordinates | null;
  CicoPhoto?: {attachmentLink: string} | null;
}

/** One clock event. */
export interface ClockRecord {
  id: string;
  recordType: ClockRecordType;
  /** When it happened; a correction may take a time away. */
  time: string | null;
  createdAt: string;
  clockRequestId?: string | null;
  workMoreRequestId?: string | null;
  /** Who clocked or corrected it. */
  createdBy?: string;
  sectionId?: string;
  shiftSlotId?: string;
  CicoValidation?: CicoValidation | null;
}

export const clockRecordsSchemaKey = 'ClockRecords';
export const clockInRecordSchemaKey = 'ClockInRecord';
export const clockOutRecordSchemaKey = 'ClockOutRecord';
export const clockRecordsSchema = entity(clockRecordsSchemaKey);
