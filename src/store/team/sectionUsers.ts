import {entitySlice, mergeRecords, withoutRecord, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {sectionUsersSchemaKey, type SectionUser, type User} from '@/model/user';
import {addUsersSuccess, createSectionUser, deleteSectionUsers, listSectionUsers} from './actions';

interface SectionUsersState extends ListState<SectionUser> {
  readonly isUpdating: boolean;
  /** A list has arrived: who is in none of its sections belongs to none. */
  readonly hasFetched: boolean;
}

export const sectionUsers = entitySlice<SectionUser, SectionUsersState>(sectionUsersSchemaKey, {
  initial: {isUpdating: false, hasFetched: false},
  merge: [listSectionUsers.success, createSectionUser.success],
  busy: {isUpdating: [listSectionUsers, createSectionUser, deleteSectionUsers]},
  on: {
    [listSectionUsers.success.type]: state => ({...state, hasFetched: true}),
    [addUsersSuccess.type]: (state, {payload}: ReceivedAction<readonly User[]>) => {
      const added = payload.flatMap(({SectionUsers = []}) => SectionUsers);
      return mergeRecords(state, Object.fromEntries(added.map(sectionUser => [sectionUser.id, sectionUser])));
    },
    [deleteSectionUsers.success.type]: (state, {payload}: ReceivedAction<readonly string[]>) => ({
      ...state,
      list: payload.reduce(withoutRecord, state.list),
    }),
  },
});
