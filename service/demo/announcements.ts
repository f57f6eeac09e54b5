/*
 * Provides the starting tables for announcements and for who has read them, with times counted
 * from the given moment.
 */
import type {Announcement, AnnouncementRecipient} from '@/model/announcement';
import {KOPI} from './people';
import {table, type OfOrganisation} from './table';
import {hoursFrom} from './times';

/**
 * The id joins both keys, as in 'closing-u5', so a person has one entry per announcement. Passing
 * a time of acknowledgement also marks it as read; null leaves it unread.
 */
export const newRecipient = (
  announcementId: string,
  userId: string,
  acknowledgedAt: string | null = null,
): AnnouncementRecipient => ({
  id: `${announcementId}-${userId}`,
  userId,
  announcementId,
  isRead: Boolean(acknowledgedAt),
  acknowledgedAt,
});

/** One announcement, which the part-timer has not read. */
export const createAnnouncements = (now: Date) => ({
  announcements: table<OfOrganisation<Omit<Announcement, 'AnnouncementRecipients'>>>([
    {
      id: 'closing',
      organisationId: KOPI,
      message: 'We close at 20:00 on New Year’s Eve. Please check your shift.',
      isCompulsory: true,
      createdBy: 'u2',
      createdAt: hoursFrom(now, -24),
    },
  ]),
  announcementRecipients: table([newRecipient('closing', 'u5'), newRecipient('closing', 'u2', now.toISOString())]),
});
