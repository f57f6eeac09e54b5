import {entitySlice} from '@/core/entitySlice';
import {sectionSchemaKey, sectionsSchemaKey, type Section} from '@/model/section';
import {keepForOwnSlots, noneOfOwnSlots, type WithOwnSlots} from '@/store/schedule/employee/ownSlots';
import {fetchSections} from './actions';

interface SectionsState extends WithOwnSlots<Section> {
  readonly isUpdating: boolean;
}

export const sections = entitySlice<Section, SectionsState>(sectionsSchemaKey, {
  initial: {isUpdating: false, ...noneOfOwnSlots},
  replace: [fetchSections.success],
  busy: {isUpdating: [fetchSections]},
  // the own slots name their section in the singular
  on: keepForOwnSlots(sectionSchemaKey),
});
