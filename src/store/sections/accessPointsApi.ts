import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {accessPointListSchema, type AccessPoint} from '@/model/accessPoint';
import type {Networks} from './networks';

export interface SectionNetworks {
  accessPoints: Networks;
  sectionId: string;
}

export const accessPointsApi = {
  list: async (sectionId: string) =>
    normalise((await api.get(`/v2/access-points/${sectionId}`)).data, accessPointListSchema),
  create: async (accessPoint: Omit<AccessPoint, 'id'>) =>
    (await api.post<AccessPoint>('/v2/access-points', accessPoint)).data,
  bulkCreate: async ({accessPoints, sectionId}: SectionNetworks) =>
    (await api.post<readonly AccessPoint[]>(`/bulk/access-points/${sectionId}`, {accessPoints})).data,
  destroy: async (id: string) => (await api.delete<AccessPoint>(`/v2/access-points/${id}`)).data,
  destroyAll: async ({sectionId}: Pick<SectionNetworks, 'sectionId'>) => {
    await api.delete(`/all/access-points/${sectionId}`);
  },
};
