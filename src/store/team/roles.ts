import {entitySlice, receivedRecords, when, type ListState} from '@/core/entitySlice';
import {rolesSchemaKey, type Role} from '@/model/role';
import {
  createFixedCicoAppTourShift,
  createScheduledCicoAppTourShift,
  deleteFixedCicoAppTourRole,
  deleteScheduledCicoAppTourRole,
  fixedCicoAppTourIds,
  scheduledCicoAppTourIds,
  timeTrackingAppTourIds,
} from '@/store/onboarding/actions';
import {createShift} from '@/store/schedule/actions';
import {addOrgRole, fetchOrgRoles} from './actions';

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
  on: [
    when(fetchOrgRoles.success, (state, {payload}) => ({
      list: {
        ...Object.fromEntries(Object.entries(state.list).filter(([id]) => DEMO_ROLES.includes(id))),
        ...receivedRecords<Role>(payload, rolesSchemaKey),
      },
    })),
  ],
});
