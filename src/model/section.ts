import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {accessPointSchema} from './accessPoint';
import {locationSchema} from './location';
import type {RecurringShiftRules} from './shiftRules';

/** Whether a section's staff follow a weekly schedule, recurring rules, or come as they like. */
export const AttendanceMethods = named('SCHEDULE', 'AUTO_ASSIGN', 'AUTO_APPROVE');
export type AttendanceMethod = ValueOf<typeof AttendanceMethods>;

/** How a clock event is proved. */
export const TimeclockMethods = named('GPS', 'WIFI', 'GEOFENCED', 'QR', 'PHOTO');
export type TimeclockMethod = ValueOf<typeof TimeclockMethods>;

/** An outlet or team of the organisation. */
export interface Section {
  id: string;
  name: string;
  tag?: string | null;
  organisationId?: string;
  attendanceMethod?: AttendanceMethod;
  firstTimeclockMethod?: TimeclockMethod | null;
  secondTimeclockMethod?: TimeclockMethod | null;
  isArchived?: boolean;
  /** The shifts of every week, where attendance is taken at fixed times. */
  recurringShiftRules?: RecurringShiftRules | null;
  /** The Wi-Fi networks as the service sends them with the section. */
  AccessPoints?: readonly unknown[];
  AccessPoint?: string | null;
  Location?: string | null;
}

/** In place of a section's id: the app is not scoped to one. */
export const ALL_SECTIONS = 'all';

export const sectionsSchemaKey = 'Sections';
export const sectionSchemaKey = 'Section';
const sectionRelations = {AccessPoint: accessPointSchema, Location: locationSchema};
export const nestedSectionSchema = entity(sectionSchemaKey, sectionRelations);
export const sectionListSchema = [entity(sectionsSchemaKey, sectionRelations)] as const;
