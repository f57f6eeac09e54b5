import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {Coordinates} from '@/platform/coordinates';

/**
 * OVERRIDE: a manager set the time. AUTO: the service clocked the person out.
 * FOR_WMA: the clock-out that belongs to a work-more request; it counts once that is approved.
 */
export const CLOCK_RECORD_TYPES = named(
  'CLOCK_IN',
  'CLOCK_OUT',
  'CLOCK_IN_OVERRIDE',
  'CLOCK_OUT_OVERRIDE',
  'CLOCK_OUT_AUTO',
  'CLOCK_OUT_FOR_WMA',
);
export type ClockRecordType = ValueOf<typeof CLOCK_RECORD_TYPES>;

/** The event that a proof belongs to: a clock-in or clock-out, or the start or end of a break. */
export const ValidatableType = named('CLOCK_RECORD', 'BREAK_IN_RECORD', 'BREAK_OUT_RECORD');
export type ValidatableType = ValueOf<typeof ValidatableType>;

/** The proof that somebody was there when they clocked: a position or a photo. "CICO" means clock-in and clock-out. */
export interface CicoValidation {
  id?: string;
  validatableType?: ValidatableType;
  CicoGeoData?: Coordinates | null;
  CicoPhoto?: {attachmentLink: string} | null;
}

/** One clock-in or clock-out. A correction is a record of its own, so that the times before it are kept. */
export interface ClockRecord {
  id: string;
  recordType: ClockRecordType;
  /** Null when a manager's correction takes the time away. */
  time: IsoTime | null;
  createdAt: IsoTime;
  clockRequestId?: string | null;
  workMoreRequestId?: string | null;
  /** The id of the user who clocked, or who corrected the time. */
  createdBy?: string;
  sectionId?: string;
  shiftSlotId?: string;
  CicoValidation?: CicoValidation | null;
}

export const clockRecordsSchemaKey = 'ClockRecords';
export const clockInRecordSchemaKey = 'ClockInRecord';
export const clockOutRecordSchemaKey = 'ClockOutRecord';
export const clockRecordsSchema = entity(clockRecordsSchemaKey);
