import {api} from '@/core/api';
import {keyBy} from '@/core/values';
import type {Claim, ClaimApprover, ClaimType, NewClaim} from '@/model/claim';

const listById = async <Listed extends {id: string}>(path: string) =>
  keyBy((await api.get<readonly Listed[]>(path)).data, ({id}) => id);

export const claimsApi = {
  claims: {
    listOwn: () => listById<Claim>('/claims/own'),
    create: async (claim: NewClaim) => (await api.post<Claim | undefined>('/claims', claim)).data,
    withdraw: async (id: string) => (await api.post<Partial<Claim> | undefined>(`/claims/${id}/withdraw`)).data,
  },
  claimTypes: {list: () => listById<ClaimType>('/claim-types')},
  claimApprovers: {own: async () => (await api.get<ClaimApprover | undefined>('/claim-approvers/own')).data},
};
