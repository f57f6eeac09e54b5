import type {DateKey} from '@/core/dates';
import type {ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {organisationDetailSchema} from './organisation';
import {roleSchema} from './role';
import {nestedSectionSchema} from './section';
import {shiftSchema, shiftsSchemaKey} from './shift';
import {shiftRecordSchema} from './shiftRecord';
import {requestSchema} from './shiftRequest';
import {shiftSlotSchema, shiftSlotsSchemaKey} from './shiftSlot';

/** Managers are still planning the week, or its staff can see it. */
export const WEEK_STATUS = {ASSIGNING: 'assigning', PUBLISHED: 'published'} as const;
export type WeekStatus = ValueOf<typeof WEEK_STATUS>;

/**
 * One section's schedule for one week. A week has `Shift`s, and a shift has a `ShiftSlot` for each person it needs.
 * Once that person clocks in, the slot has a `ShiftRecord`.
 */
export interface Week {
  id: string;
  sectionId: string;
  organisationId?: string;
  /** The Monday. */
  start: DateKey;
  status: WeekStatus;
  Shifts?: readonly string[];
}

export const weeksSchemaKey = 'Weeks';
export const weekSchema = entity(weeksSchemaKey, {Shifts: [shiftSchema]});

export const weekListSchema = [weekSchema] as const;
export const shiftWithWeekSchema = entity(shiftsSchemaKey, {
  ShiftAvailabilityRequests: [requestSchema],
  ShiftSlots: [shiftSlotSchema],
  Week: entity(weeksSchemaKey),
});
export const shiftSlotWithShiftSchema = entity(shiftSlotsSchemaKey, {
  Section: nestedSectionSchema,
  OrganisationDetail: organisationDetailSchema,
  Shift: shiftWithWeekSchema,
  Role: roleSchema,
  ShiftRecord: shiftRecordSchema,
});
