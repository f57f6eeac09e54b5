import {api} from '@/core/api';
import type {UserSettings} from '@/model/userSettings';

export const userSettingsApi = {
  show: async (userId: string) => (await api.get<UserSettings>(`/user/${userId}/settings`)).data,
  update: async (userId: string, settings: Partial<UserSettings>) =>
    (await api.patch<UserSettings>(`/user/${userId}/settings`, settings, {isUnlisted: true})).data,
};
