import type {SpecialTag} from '../../src/model/specialTag';
import {KOPI} from './people';

const tag = (id: string, name: string, tagType: SpecialTag['ruleSet']['tagType']) => ({
  id,
  organisationId: KOPI,
  name,
  archivedAt: null,
  ruleSet: {tagType},
});

/** What managers can attach to a shift. */
export const specialTags = [
  tag('training', 'Training', 'COUNT_HOURS'),
  tag('night', 'Night allowance', 'COUNT_HOURS'),
  tag('meal', 'Staff meal', 'COUNT_OCCURRENCE'),
];
