import {entitySlice, mergeFields, when, type ListState} from '@/core/entitySlice';
import {userRolesSchemaKey, type UserRole} from '@/model/role';
import {createUserRole, deleteUserRoleFamily, fetchOrgRoles} from './actions';

interface UserRolesState extends ListState<UserRole> {
  readonly isUpdating: boolean;
}

export const userRoles = entitySlice<UserRole, UserRolesState>(userRolesSchemaKey, {
  initial: {isUpdating: false},
  replace: [fetchOrgRoles.success],
  remove: [deleteUserRoleFamily.success],
  busy: {isUpdating: [fetchOrgRoles]},
  on: [when(createUserRole.success, (state, {payload}) => mergeFields(state, payload))],
});
