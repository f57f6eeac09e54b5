import {entitySlice, type ListState} from '@/core/entitySlice';
import {rolesSchemaKey, type Role} from '@/model/role';
import {createShift} from '@/store/schedule/actions';
import {addOrgRole, fetchOrgRoles} from './actions';

interface RolesState extends ListState<Role> {
  readonly isUpdating: boolean;
}

export const roles = entitySlice<Role, RolesState>(rolesSchemaKey, {
  initial: {isUpdating: false},
  merge: [addOrgRole.success, createShift.success],
  replace: [fetchOrgRoles.success],
  busy: {isUpdating: [fetchOrgRoles, addOrgRole]},
});
