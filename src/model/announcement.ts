import {entity, shape} from '@/core/normalise';

export interface Announcement {
  id: string;
  message: string;
  attachmentLinks?: readonly string[];
  /** Every recipient acknowledges it before clocking in. */
  isCompulsory: boolean;
  createdBy: string;
  createdAt: string;
  AnnouncementRecipients?: readonly string[];
}
export interface AnnouncementRecipient {
  id: string;
  userId: string;
  announcementId: string;
  isRead: boolean;
  acknowledgedAt: string | null;
}
export interface AnnouncementCount {
  announcementId: string;
  acknowledged: number;
  total: number;
}

export const announcementSchemaKey = 'Announcement';
export const announcementRecipientsSchemaKey = 'AnnouncementRecipients';
export const announcementCountSchemaKey = 'AnnouncementCount';
export const announcnementRecipientSchema = entity(announcementRecipientsSchemaKey);
export const announcementSchema = entity(announcementSchemaKey, {
  AnnouncementRecipients: [announcnementRecipientSchema],
});
export const announcementCountSchema = entity(announcementCountSchemaKey, {}, 'announcementId');
export const announcementWithCountSchema = shape({announcement: announcementSchema, count: announcementCountSchema});
