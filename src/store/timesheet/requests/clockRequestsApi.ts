import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {clockRequestsSchema, type ClockRequest, type ClockRequestStatus} from '@/model/clockRequest';

const list = async (params: Readonly<Record<string, unknown>> = {}) => {
  // several values of one key repeat the key
  const {data} = await api.get<readonly ClockRequest[]>('/clock-requests', {params, paramsSerializer: {indexes: null}});
  return data;
};

interface Attachment {
  shiftId: string;
  roleId: string;
}
interface ShiftToCreate {
  timeStart: string;
  timeEnd: string;
  roleId: string;
  /** In minutes. */
  breakTime: number;
}
const approve = async (id: string, shift: Attachment | ShiftToCreate) =>
  (await api.post<ClockRequest>(`/clock-requests/${id}/approve`, shift)).data;

export const clockRequestsApi = {
  listOwn: (requesterId: string, organisationId: string) => list({organisationId, requesterId}),
  listOrgByTimeRange: async (timeStart: string, timeEnd: string) =>
    normalise(await list({timeEnd, timeStart}), [clockRequestsSchema]),
  listCurrOrgByTimeRange: (timeStart: string, timeEnd: string) => list({timeEnd, timeStart}),
  listByStatus: (statuses: readonly ClockRequestStatus[]) => list({statuses}),
  listUnfinished: () => list({unfinished: true}),
  listCurrOrg: () => list(),
  listOwnOfCurrOrg: (organisationId: string) => list({organisationId}),
  /** The signed-in user's own, for the clock cards. */
  listClockable: async () => (await api.get<readonly ClockRequest[]>('/clock-requests/clockable')).data,
  approveWithAttach: (id: string, {shiftId, roleId}: Attachment) => approve(id, {shiftId, roleId}),
  approveAndCreate: (id: string, {timeStart, timeEnd, roleId, breakTime}: ShiftToCreate) =>
    approve(id, {timeStart, timeEnd, roleId, breakTime}),
  reject: async (id: string) => (await api.post<ClockRequest>(`/clock-requests/${id}/reject`)).data,
};
