import {api} from '@/core/api';
import {normalise} from '@/core/normalise';
import {sectionListSchema, type Section} from '@/model/section';
import {sectionUserListSchema} from '@/model/user';

export const sectionsApi = {
  list: async () => normalise((await api.get('/sections')).data, sectionListSchema),
  update: async ({id, ...section}: Partial<Section> & {id: string}) => {
    await api.patch(`/sections/${id}`, section);
  },
};

/** Somebody who joins a section. */
export interface Membership {
  userId: string;
  orgUserId: string;
}

export const sectionUsersApi = {
  /** Every membership of the organisation, or those of one person. */
  list: async (userId?: string) =>
    normalise((await api.get('/section-users', {params: {userId}})).data, sectionUserListSchema),
  create: async (users: readonly Membership[], sectionId: string) =>
    normalise((await api.post('/section-users', {users, sectionId})).data, sectionUserListSchema),
  destroy: async (userIds: readonly string[], sectionId: string) => {
    await api.post('/section-users/bulk-destroy', {userIds, sectionId});
  },
};
