/*
 * Lists Kopi Corner's tags for shifts, two that count hours and one that counts occurrences.
 */
import type {SpecialTag, TagType} from '@/model/specialTag';
import {KOPI} from './people';
import type {OfOrganisation} from './table';

/**
 * A null `archivedAt` means that the tag is still in use.
 */
const tag = (id: string, name: string, tagType: TagType): OfOrganisation<SpecialTag> => ({
  id,
  organisationId: KOPI,
  name,
  archivedAt: null,
  ruleSet: {tagType},
});

/** The tags that managers can attach to a shift. */
export const specialTags = [
  tag('training', 'Training', 'COUNT_HOURS'),
  tag('night', 'Night allowance', 'COUNT_HOURS'),
  tag('meal', 'Staff meal', 'COUNT_OCCURRENCE'),
];
