import {entitySlice, mergeFields, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {userRolesSchemaKey, type UserRole} from '@/model/role';
import {createUserRole, deleteUserRole, fetchOrgRoles} from './actions';

interface UserRolesState extends ListState<UserRole> {
  readonly isUpdating: boolean;
}

export const userRoles = entitySlice<UserRole, UserRolesState>(userRolesSchemaKey, {
  initial: {isUpdating: false},
  replace: [fetchOrgRoles.success],
  remove: [deleteUserRole.success],
  busy: {isUpdating: [fetchOrgRoles]},
  on: {
    [createUserRole.success.type]: (state, {payload}: ReceivedAction<UserRole | undefined>) =>
      mergeFields(state, payload),
  },
});
