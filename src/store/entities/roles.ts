import {entitySlice, receivedRecords, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {
  createFixedCicoAppTourShift,
  createScheduledCicoAppTourShift,
  deleteFixedCicoAppTourRole,
  deleteScheduledCicoAppTourRole,
  fixedCicoAppTourIds,
  scheduledCicoAppTourIds,
  timeTrackingAppTourIds,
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

/** Those of a running tour outlive a load. */
const DEMO_ROLES = [scheduledCicoAppTourIds, fixedCicoAppTourIds, timeTrackingAppTourIds].map(({role}) => role);

export const roles = entitySlice<Role, RolesState>(rolesSchemaKey, {
  initial: {isUpdating: false},
  merge: [addOrgRole.success, createShift.success, createScheduledCicoAppTourShift, createFixedCicoAppTourShift],
  remove: [deleteFixedCicoAppTourRole, deleteScheduledCicoAppTourRole],
  busy: {isUpdating: [fetchOrgRoles, addOrgRole]},
  on: {
    [fetchOrgRoles.success.type]: (state: RolesState, action: ReceivedAction) => ({
      ...state,
      list: {
        ...Object.fromEntries(Object.entries(state.list).filter(([id]) => DEMO_ROLES.includes(id))),
        ...receivedRecords<Role>(action, rolesSchemaKey),
      },
    }),
  },
});
