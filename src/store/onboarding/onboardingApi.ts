import {api} from '@/core/api';
import type {JoinOrgRequest} from '@/model/joinOrgRequest';
import type {UserOnboarding} from './actions';

export const userOnboardingApi = {
  show: async () => (await api.get<UserOnboarding | undefined>('/user-onboarding')).data,
  update: async (change: UserOnboarding) =>
    (await api.put<UserOnboarding | undefined>('/user-onboarding', change, {repeatable: true})).data,
};

export const joinOrgRequestsApi = {
  create: async (inviteCode: string) => (await api.post<unknown>('/join-org-requests', {inviteCode})).data,
  listOwn: async () => (await api.get<readonly JoinOrgRequest[]>('/join-org-requests/own')).data,
  cancel: async (id: string) => {
    await api.post(`/join-org-requests/${id}/cancel`, {id});
  },
};
