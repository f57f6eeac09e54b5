import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {has} from '@/core/values';
import {clockRecordsSchema} from './clockRecord';
import {roleSchema} from './role';
import {shiftRecordSchema} from './shiftRecord';

/** Why a person stands out in the list of those who could take a slot. */
export const SLOT_STATUSES = named('MANUAL', 'CLASH', 'TIMING', 'SUPPORT');
export type SlotStatus = ValueOf<typeof SLOT_STATUSES>;

/** One seat of one role in a shift, taken by a person or open. */
export interface ShiftSlot {
  id: string;
  shiftId: string;
  roleId: string;
  userId?: string | null;
  sectionId?: string;
  organisationId?: string;
  /** The client's, for staff that another organisation has placed there. */
  OrganisationInformation?: {name?: string} | null;
  timeStart?: string;
  timeEnd?: string;
  timeStartModifiedAfterPublished?: boolean;
  timeEndModifiedAfterPublished?: boolean;
  /** When the break is to be taken, where that is planned. */
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
  /** When the person saw it. */
  read?: string | null;
  note?: string | null;
  /** In minutes, in place of the shift's break. */
  breakOverride?: number | null;
  Role?: string;
  ShiftRecord?: string | null;
  ClockRecords?: readonly string[];
  /** What the person said of the shift afterwards. */
  EngagementUserFeedback?: string | null;
}

export const isShiftSlotWTime = (value: unknown) => has(value, 'shiftId') && has(value, 'roleId');

export const shiftSlotsSchemaKey = 'ShiftSlots';
export const hoursBreakdownSchemaKey = 'ShiftSlotBreakdown';
export const shiftSlotSchema = entity(shiftSlotsSchemaKey, {
  Role: roleSchema,
  ClockRecords: [clockRecordsSchema],
  ShiftRecord: shiftRecordSchema,
});
