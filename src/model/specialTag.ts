import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';

export const SPECIAL_TAGS = 'specialTags';

/** A timesheet adds up the hours of the records with a tag, or counts the records. */
export const TagType = named('COUNT_HOURS', 'COUNT_OCCURRENCE');
export type TagType = ValueOf<typeof TagType>;

/** The short names that mark a record on a timesheet. ECO means an early clock-out. */
export const TagLabel = {WEEKEND: 'W', EVENT: 'E', ABSENT: 'Abst', LATE: 'Late', ECO: 'ECO'} as const;

/** Maps each type's name to its number, and the number back to the name. */
export const ShiftRecordTagType = {
  SPECIAL_RATES: 0,
  SYSTEM_GENERATED: 1,
  SPECIAL_TAG: 2,
  0: 'SPECIAL_RATES',
  1: 'SYSTEM_GENERATED',
  2: 'SPECIAL_TAG',
} as const;

export const TaggableModels = {SHIFT: 'Shift', SHIFT_SLOT: 'ShiftSlot', SHIFT_RECORD: 'ShiftRecord'} as const;
export type TaggableModel = ValueOf<typeof TaggableModels>;

/** A label that managers put on attendance, such as "Training". Timesheets sum up what carries it. */
export interface SpecialTag {
  id: string;
  name: string;
  archivedAt?: IsoTime | null;
  ruleSet: {tagType: TagType};
}
