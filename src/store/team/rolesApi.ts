import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {orgUserDetailsSchema, type OrgUserDetail} from '@/model/orgUserDetail';
import {roleSchema, type UserRole} from '@/model/role';
import type {AccessLevel, ContractType} from '@/model/user';
import type {PatchedOrgUserDetail} from './actions';

export const rolesApi = {
  list: async () => normalise((await api.get('/roles')).data, [roleSchema]),
  create: async (role: {name: string}) => normalise((await api.post('/roles/', role)).data, roleSchema),
};

export const userRolesApi = {
  create: async (userId: string, roleId: string) => (await api.post<UserRole>('/userRoles', {userId, roleId})).data,
  destroy: async (id: string) => (await api.delete<UserRole>(`/userRoles/${id}`)).data,
};

export const orgUserDetailApi = {
  fetchOwnOrgUserDetail: async () => (await api.get<OrgUserDetail | null>('/org-user-details/own')).data,
  fetchAllOrgUserDetails: async () => normalise((await api.get('/org-user-details')).data, [orgUserDetailsSchema]),
  patchOrgUserDetail: async (userId: string, data: Partial<OrgUserDetail>) =>
    (await api.patch<PatchedOrgUserDetail>(`/staff/${userId}`, data)).data,
};

/** The service takes both fields together. */
export const patchUserContractType = async (
  orgUserId: string,
  accessLevel: AccessLevel | undefined,
  contractType: ContractType,
) => {
  await api.patch(`/orguser/${orgUserId}`, {accessLevel, contractType});
};
