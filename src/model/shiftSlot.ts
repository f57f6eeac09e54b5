import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {has} from '@/core/values';
import {clockRecordsSchema} from './clockRecord';
import {roleSchema} from './role';
import {shiftRecordSchema} from './shiftRecord';

/**
 * The mark beside a person who has or could take a slot. CLASH: they work elsewhere or are away at that time.
 * TIMING: their times differ from the shift's. SUPPORT: they come from another section. MANUAL: they got the slot
 * although they had not said that they are available.
 */
export const SLOT_STATUSES = named('MANUAL', 'CLASH', 'TIMING', 'SUPPORT');
export type SlotStatus = ValueOf<typeof SLOT_STATUSES>;

/** One place in a shift, for one person in one role: two baristas are two slots. Without a user it is open. */
export interface ShiftSlot {
  id: string;
  shiftId: string;
  roleId: string;
  userId?: string | null;
  sectionId?: string;
  organisationId?: string;
  /** The organisation in which the person works, where another one has placed them there. */
  OrganisationInformation?: {name?: string} | null;
  /** The person's own times, which may differ from those of the shift. */
  timeStart?: IsoTime;
  timeEnd?: IsoTime;
  /** The time was changed after the person could see the week. */
  timeStartModifiedAfterPublished?: boolean;
  timeEndModifiedAfterPublished?: boolean;
  /** Set when the break is planned for a fixed time. */
  breakTimeStart?: IsoTime | null;
  breakTimeEnd?: IsoTime | null;
  /** When the person saw it; null until then. */
  read?: IsoTime | null;
  note?: string | null;
  /** In minutes. Replaces the break of the shift. */
  breakOverride?: number | null;
  Role?: string;
  ShiftRecord?: string | null;
  ClockRecords?: readonly string[];
  /** The `UserFeedback` that the person gave after the shift. */
  EngagementUserFeedback?: string | null;
}

/** Whether a value is a shift slot. */
export const isShiftSlotWTime = (value: unknown) => has(value, 'shiftId') && has(value, 'roleId');

export const shiftSlotsSchemaKey = 'ShiftSlots';
export const hoursBreakdownSchemaKey = 'ShiftSlotBreakdown';
export const shiftSlotSchema = entity(shiftSlotsSchemaKey, {
  Role: roleSchema,
  ClockRecords: [clockRecordsSchema],
  ShiftRecord: shiftRecordSchema,
});
