import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction, type Asker} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Entities} from '@/core/entitySlice';
import type {ContractType} from '@/model/user';

export interface AnnouncementCreation {
  sectionIds: readonly string[];
  /** Left out when both full-timers and part-timers get it. */
  contractType?: ContractType;
  message: string;
  attachmentLinks?: readonly string[];
  isCompulsory: boolean;
}

/** The meta of the success says who the announcement went to. */
export const createAnnouncement = createAsyncAction<
  AnnouncementCreation,
  Entities,
  unknown,
  Partial<Asker & Pick<AnnouncementCreation, 'sectionIds' | 'contractType'>>
>('Create Announcement');
/** Lists the announcements of some days, or all. The success says between which times, in milliseconds, they lie. */
export const listAnnouncementForUser = createAsyncAction<
  {start?: DateKey; end?: DateKey},
  Entities,
  unknown,
  {from?: number; until?: number}
>('List Announcement For User');
export const showAnnouncement = createAsyncAction<string, Entities>('Show Announcement');
export const deleteAnnouncement = createAsyncAction<string, string>('Delete Announcement');
export const trackExportAnnouncementAckReport = createAction<string>('Export Announcement Ack Report');

/** Changes one person's copy of an announcement. Without `acknowledge` it is only marked as read. */
export interface RecipientUpdate {
  id: string;
  acknowledge?: true;
}
/** The success has the update in its meta. */
export const updateAnnouncementRecipient = createAsyncAction<RecipientUpdate, Entities, unknown, RecipientUpdate>(
  'Update Announcement Recipient',
);
/** Acknowledges an announcement that the user must read before a clock action, which then goes on. */
export const ackPendingCompAnnouncement = createAsyncAction<RecipientUpdate, Entities, unknown, RecipientUpdate>(
  'Acknowledge Pending Compulsory Announcement',
);
