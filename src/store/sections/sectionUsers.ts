import {entitySlice, mergeRecords, when, withoutRecord, type ListState} from '@/core/entitySlice';
import {sectionUsersSchemaKey, type SectionUser} from '@/model/user';
import {addUsersSuccess} from '@/store/team/actions';
import {createSectionUser, deleteSectionUsers, listSectionUsers} from './actions';

interface SectionUsersState extends ListState<SectionUser> {
  readonly isUpdating: boolean;
  /** A list has arrived: somebody who is not in it belongs to no section. */
  readonly hasFetched: boolean;
}

export const sectionUsers = entitySlice<SectionUser, SectionUsersState>(sectionUsersSchemaKey, {
  initial: {isUpdating: false, hasFetched: false},
  merge: [listSectionUsers.success, createSectionUser.success],
  busy: {isUpdating: [listSectionUsers, createSectionUser, deleteSectionUsers]},
  on: [
    when(listSectionUsers.success, () => ({hasFetched: true})),
    when(addUsersSuccess, (state, {payload}) => {
      const added = payload.flatMap(({SectionUsers = []}) => SectionUsers);
      return mergeRecords(state, Object.fromEntries(added.map(sectionUser => [sectionUser.id, sectionUser])));
    }),
    when(deleteSectionUsers.success, (state, {payload: ids}) => ({
      list: ids.reduce(withoutRecord, state.list),
    })),
  ],
});
