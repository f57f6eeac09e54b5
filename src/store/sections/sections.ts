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
  // the reply with the user's own slots has the sections under the singular key
  on: keepForOwnSlots(sectionSchemaKey),
});
