import type {IsoTime} from '@/core/dates';
import {entity, shape} from '@/core/normalise';

/** A message from a manager to some or all of the staff. */
export interface Announcement {
  id: string;
  message: string;
  attachmentLinks?: readonly string[];
  /** Recipients must acknowledge it before they can clock in. */
  isCompulsory: boolean;
  /** The author's user id. */
  createdBy: string;
  createdAt: IsoTime;
  AnnouncementRecipients?: readonly string[];
}
/** One person whom an announcement is for, and whether they have seen it. */
export interface AnnouncementRecipient {
  id: string;
  userId: string;
  announcementId: string;
  isRead: boolean;
  acknowledgedAt: IsoTime | null;
}
/** How many of an announcement's recipients have acknowledged it. */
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
