import {named, type ValueOf} from '@/core/named';

export const SPECIAL_TAGS = 'specialTags';

/** Whether a special tag counts the hours of the tagged records or the records themselves. */
export const TagType = named('COUNT_HOURS', 'COUNT_OCCURRENCE');
export type TagType = ValueOf<typeof TagType>;

export const TagLabel = {WEEKEND: 'W', EVENT: 'E', ABSENT: 'Abst', LATE: 'Late', ECO: 'ECO'} as const;

/** Reads both ways: the number of a name, the name of a number. */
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

/** What managers attach to attendance records. */
export interface SpecialTag {
  id: string;
  name: string;
  archivedAt?: string | null;
  ruleSet: {tagType: TagType};
}
