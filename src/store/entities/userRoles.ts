import {entitySlice, mergeFields, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {createUserRole, deleteUserRole, fetchOrgRoles} from '../../team/state/actions';
import {userRolesSchemaKey} from '../schemas';

/** A job that a person can do. */
export interface UserRole {
  id: string;
  userId: string;
  roleId: string;
}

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
