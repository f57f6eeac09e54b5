import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {accessPointSchema} from './accessPoint';
import {locationSchema} from './location';
import type {RecurringShiftRules} from './shiftRules';

/**
 * How a section's staff know when to work. SCHEDULE: managers plan each week. AUTO_ASSIGN ("Fixed"): every week is the
 * same. AUTO_APPROVE ("Flexi"): people clock in when they come.
 */
export const AttendanceMethods = named('SCHEDULE', 'AUTO_ASSIGN', 'AUTO_APPROVE');
export type AttendanceMethod = ValueOf<typeof AttendanceMethods>;

/** How staff prove that they are there when they clock in or out. */
export const TimeclockMethods = named('GPS', 'WIFI', 'GEOFENCED', 'QR', 'PHOTO');
export type TimeclockMethod = ValueOf<typeof TimeclockMethods>;

/** One shop of the organisation, or one team of it. Schedules, staff and clock-in rules belong to a section. */
export interface Section {
  id: string;
  name: string;
  /** A short code for its name. */
  tag?: string | null;
  organisationId?: string;
  attendanceMethod?: AttendanceMethod;
  /** The proofs that a clock-in asks for, one after the other. Without any it asks for none. */
  firstTimeclockMethod?: TimeclockMethod | null;
  secondTimeclockMethod?: TimeclockMethod | null;
  isArchived?: boolean;
  /** The working times of each day of the week, for AUTO_ASSIGN. */
  recurringShiftRules?: RecurringShiftRules | null;
  /** The section's Wi-Fi networks, whole and not as ids. */
  AccessPoints?: readonly unknown[];
  AccessPoint?: string | null;
  Location?: string | null;
}

/** Stands where a section's id would, when the user looks at all sections at once. */
export const ALL_SECTIONS = 'all';

export const sectionsSchemaKey = 'Sections';
export const sectionSchemaKey = 'Section';
const sectionRelations = {AccessPoint: accessPointSchema, Location: locationSchema};
export const nestedSectionSchema = entity(sectionSchemaKey, sectionRelations);
export const sectionListSchema = [entity(sectionsSchemaKey, sectionRelations)] as const;
