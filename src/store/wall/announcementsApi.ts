import {api} from '@/core/api';
import {getErrorMsg} from '@/core/apiError';
import type {DateKey} from '@/core/dates';
import {download} from '@/core/downloads';
import {normalise} from '@/core/normalise';
import {announcementSchema, announcementWithCountSchema, announcnementRecipientSchema} from '@/model/announcement';
import type {AnnouncementCreation} from './actions';

export const announcementsApi = {
  createAnnouncement: async (creation: AnnouncementCreation) =>
    normalise((await api.post('/announcement', creation)).data, announcementSchema),
  listAnnouncementsForUser: async ({start, end}: {start?: DateKey; end?: DateKey}) =>
    normalise((await api.get('/v2/announcement', {params: {end, start}})).data, [announcementWithCountSchema]),
  showAnnouncement: async (id: string) => normalise((await api.get(`/announcement/${id}`)).data, announcementSchema),
  deleteAnnouncement: async (id: string) => {
    await api.delete(`/announcement/${id}`);
  },
  /** Downloads a report on who has acknowledged the announcement. */
  exportAckReport: async (id: string) => {
    try {
      const {data: address} = await api.post<string>(`/announcement/${id}/export`);
      const fileName = `Announcement_Acknowledgement_Report_${id}.csv`;
      return await download(address, fileName);
    } catch (error) {
      const message = getErrorMsg(error);
      throw message ? new Error(message) : error;
    }
  },
};

export const announcementRecipientsApi = {
  /** Marks a recipient's copy as read, or as acknowledged. Doing so twice changes nothing. */
  patchAnnouncementRecipient: async (id: string, acknowledge?: true) =>
    normalise(
      (await api.patch(`/recipient/${id}`, {acknowledge}, {repeatable: true})).data,
      announcnementRecipientSchema,
    ),
};
