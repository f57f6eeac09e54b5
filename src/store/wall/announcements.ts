import {
  entitySlice,
  filterRecords,
  firstReceived,
  receivedRecords,
  when,
  withoutRecord,
  type ListState,
  type Records,
} from '@/core/entitySlice';
import {
  announcementCountSchemaKey,
  announcementRecipientsSchemaKey,
  announcementSchemaKey,
  type Announcement,
  type AnnouncementCount,
  type AnnouncementRecipient,
} from '@/model/announcement';
import {
  ackPendingCompAnnouncement,
  createAnnouncement,
  deleteAnnouncement,
  listAnnouncementForUser,
  showAnnouncement,
  updateAnnouncementRecipient,
} from './actions';

interface AnnouncementsState extends ListState<Announcement> {
  readonly loading: boolean;
  /** Why the list could not be loaded the last time. */
  readonly error?: unknown;
  readonly announcementCount: Records<AnnouncementCount>;
}
const withCount = (state: AnnouncementsState, count: AnnouncementCount): AnnouncementsState => ({
  ...state,
  announcementCount: {...state.announcementCount, [count.announcementId]: count},
});

export const announcements = entitySlice<Announcement, AnnouncementsState>(announcementSchemaKey, {
  initial: {loading: false, announcementCount: {}},
  merge: [showAnnouncement.success, createAnnouncement.success],
  // opening or writing an announcement doesn't count: the feed below must keep its place
  busy: {loading: [listAnnouncementForUser, deleteAnnouncement]},
  failure: {error: [listAnnouncementForUser]},
  on: [
    // the author has acknowledged it by writing it
    when(createAnnouncement.success, (state, {payload}) => {
      const created = firstReceived<Announcement>(payload, announcementSchemaKey);
      if (!created) return state;
      const total = created.AnnouncementRecipients?.length ?? 0;
      return withCount(state, {announcementId: created.id, total, acknowledged: 1});
    }),
    // others may have acknowledged it since it was listed
    when(showAnnouncement.success, (state, {payload}) => {
      const shown = firstReceived<Announcement>(payload, announcementSchemaKey);
      if (!shown) return state;
      const rows = receivedRecords<AnnouncementRecipient>(payload, announcementRecipientsSchemaKey) ?? {};
      const recipients = Object.values(rows);
      const acknowledged = recipients.filter(({acknowledgedAt}) => acknowledgedAt).length;
      return withCount(state, {announcementId: shown.id, total: recipients.length, acknowledged});
    }),
    when(listAnnouncementForUser.success, (state, {payload, meta}) => {
      const {from = -Infinity, until = Infinity} = meta ?? {};
      // those of other days stay, since the user may still have to acknowledge them
      const others = filterRecords(state.list, ({createdAt}) => {
        const time = Date.parse(createdAt);
        return time < from || time > until;
      });
      return {
        error: undefined,
        list: {...others, ...receivedRecords<Announcement>(payload, announcementSchemaKey)},
        announcementCount: {
          ...state.announcementCount,
          ...receivedRecords<AnnouncementCount>(payload, announcementCountSchemaKey),
        },
      };
    }),
    when(deleteAnnouncement.success, (state, {payload: id}) => ({
      list: withoutRecord(state.list, id),
      announcementCount: withoutRecord(state.announcementCount, id),
    })),
    when(updateAnnouncementRecipient.success, (state, {payload, meta}) => {
      const row = firstReceived<AnnouncementRecipient>(payload, announcementRecipientsSchemaKey);
      const count = state.announcementCount[row?.announcementId ?? ''];
      return count && meta?.acknowledge ? withCount(state, {...count, acknowledged: count.acknowledged + 1}) : state;
    }),
  ],
});

export const announcementRecipients = entitySlice<AnnouncementRecipient>(announcementRecipientsSchemaKey, {
  merge: [
    ackPendingCompAnnouncement.success,
    updateAnnouncementRecipient.success,
    showAnnouncement.success,
    createAnnouncement.success,
    listAnnouncementForUser.success,
  ],
  on: [
    // it names all recipients: others have been taken off
    when(showAnnouncement.success, (state, {payload}) => {
      const shown = firstReceived<Announcement>(payload, announcementSchemaKey);
      const rows = receivedRecords(payload, announcementRecipientsSchemaKey) ?? {};
      return {list: filterRecords(state.list, ({id, announcementId}) => id in rows || announcementId !== shown?.id)};
    }),
    when(deleteAnnouncement.success, (state, {payload: id}) => ({
      list: filterRecords(state.list, ({announcementId}) => announcementId !== id),
    })),
  ],
});
