import {entitySlice, type ListState} from '../../core/entitySlice';
import {
  createFixedCicoAppTourShift,
  createScheduledCicoAppTourShift,
  deleteFixedCicoAppTourRole,
  deleteScheduledCicoAppTourRole,
} from '../../onboarding/state/actions';
import {createShift} from '../../schedule/state/actions';
import {addOrgRole, fetchOrgRoles} from '../../team/state/actions';
import {rolesSchemaKey} from '../schemas';

/** A job of the organisation. */
export interface Role {
  id: string;
  name: string;
  organisationId?: string;
  createdAt?: string;
  updatedAt?: string;
  UserRoles?: readonly string[];
}

interface RolesState extends ListState<Role> {
  readonly isUpdating: boolean;
}

export const roles = entitySlice<Role, RolesState>(rolesSchemaKey, {
  initial: {isUpdating: false},
  merge: [addOrgRole.success, createShift.success, createScheduledCicoAppTourShift, createFixedCicoAppTourShift],
  replace: [fetchOrgRoles.success],
  remove: [deleteFixedCicoAppTourRole, deleteScheduledCicoAppTourRole],
  busy: {isUpdating: [fetchOrgRoles, addOrgRole]},
});
