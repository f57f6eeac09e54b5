import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction, createMetaAsyncAction, createUpperCaseAsyncAction} from '@/core/asyncAction';
import type {Entities, Records} from '@/core/entitySlice';
import type {OrgUserDetail} from '@/model/orgUserDetail';
import type {UserRole} from '@/model/role';
import type {ContractType, User} from '@/model/user';

export const fetchOwnOrgUserDetail = createAsyncAction<void, OrgUserDetail | null>('Fetch Own Org User Detail');
export const fetchOrgUserDetails = createAsyncAction<void, Entities>('Fetch All Org User Details');
/** The service's answer to a change. */
export interface PatchedOrgUserDetail {
  OrgUserDetail?: OrgUserDetail;
}
export const patchOrgUserDetail = createAsyncAction<
  {userId: string; data: Partial<OrgUserDetail>},
  PatchedOrgUserDetail
>('Patch Org User Detail');

export const createUserRole = createUpperCaseAsyncAction<void, UserRole | undefined>('USERROLE_CREATE');
export const deleteUserRoleFamily = createUpperCaseAsyncAction<void, {id: string}>('USERROLE_DELETE');
export const fetchOrgRoles = createUpperCaseAsyncAction<void, Entities>('FETCH_ORG_ROLES');
export const addOrgRole = createUpperCaseAsyncAction<void, Entities>('ADD_ORG_ROLE');

// The staff list. The failures of its writes travel as error toasts under the failure's type.

export const loadUsersFamily = createMetaAsyncAction<void, Records<User>>(
  'USERS_LOADING',
  'USERS_LOAD_SUCCESS',
  'USERS_LOAD_ERROR',
);
export const fetchStaffForMyTeam = createMetaAsyncAction<void, Records<User>>(
  'FETCH_STAFF_FOR_MY_TEAM',
  'FETCH_STAFF_FOR_MY_TEAM_SUCCESS',
  'FETCH_STAFF_FOR_MY_TEAM_FAILURE',
);
export const userChanged = createAction<Partial<User> & {uid: string}>('USER_CHANGED');
export const addUsersSuccess = createAction<readonly User[]>('USERS_ADD_SUCCESS');
export const removeUserSuccess = createAction<string>('USERS_REMOVE_SUCCESS');
export const reactivateUserSuccess = createAction<string>('USERS_REACTIVATE_SUCCESS');
export const inviteUserSuccess = createAction<readonly string[]>('USERS_INVITE_SUCCESS');
export const updateUserContractTypeSuccess = createAction<{
  orgUserId: string;
  newContractType: ContractType;
  userId: string;
}>('USER_CONTRACT_TYPE_UPDATE_SUCCESS');
export const usersRefreshSession = createMetaAsyncAction<string, string>(
  'USERS_REFRESH_SESSION',
  'USERS_REFRESH_SESSION_SUCCESS',
  'USERS_REFRESH_SESSION_FAILURE',
);
