import {api} from '@/core/api';
import type {DateKey} from '@/core/dates';
import {normalise} from '@/core/normalise';
import {workMoreRequestSchema, type WorkMoreRequest, type WorkMoreRequestStatus} from '@/model/workMoreRequest';

/** Both days are included. */
interface Query {
  startDate?: DateKey;
  endDate?: DateKey;
  userId?: string;
  status?: WorkMoreRequestStatus;
}

const list = async (params: Query) => (await api.get<readonly WorkMoreRequest[]>('/work-more-requests', {params})).data;
const decide = async (id: string, decision: 'approve' | 'reject', body?: object) =>
  normalise((await api.post(`/work-more-request/${id}/${decision}`, body)).data, [workMoreRequestSchema]);

export const workMoreRequestsApi = {
  listForOrgTimesheet: async (query: Query) => normalise(await list(query), [workMoreRequestSchema]),
  listPendingWorkMoreRequests: list,
  approve: ({workMoreRequestId, timeOutOverride}: {workMoreRequestId: string; timeOutOverride: string}) =>
    decide(workMoreRequestId, 'approve', {timeOutOverride}),
  reject: (workMoreRequestId: string) => decide(workMoreRequestId, 'reject'),
};
