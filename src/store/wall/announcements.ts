import {
  entitySlice,
  receivedRecords,
  withoutRecord,
  type ListState,
  type ReceivedAction,
  type Records,
} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
import {
  announcementCountSchemaKey,
  announcementRecipientsSchemaKey,
  announcementSchemaKey,
  type Announcement,
  type AnnouncementCount,
  type AnnouncementRecipient,
} from '@/model/announcement';
import * as actions from './actions';

export const {
  createAnnouncement,
  listAnnouncementForUser,
  showAnnouncement,
  deleteAnnouncement,
  updateAnnouncementRecipient,
  ackPendingCompAnnouncement,
} = actions;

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
  replace: [listAnnouncementForUser.success],
  // not what is opened or written above the feed, which keeps its place
  busy: {loading: [listAnnouncementForUser, deleteAnnouncement]},
  failure: {error: [listAnnouncementForUser]},
  on: {
    // the author has acknowledged it by writing it
    [createAnnouncement.success.type]: (state, action: ReceivedAction) => {
      const created = firstValue(receivedRecords<Announcement>(action, announcementSchemaKey));
      if (!created) return state;
      const total = created.AnnouncementRecipients?.length ?? 0;
      return withCount(state, {announcementId: created.id, total, acknowledged: 1});
    },
    // others may have acknowledged it since it was listed
    [showAnnouncement.success.type]: (state, action: ReceivedAction) => {
      const shown = firstValue(receivedRecords<Announcement>(action, announcementSchemaKey));
      const rows = Object.values(receivedRecords<AnnouncementRecipient>(action, announcementRecipientsSchemaKey) ?? {});
      if (!shown) return state;
      const acknowledged = rows.filter(({acknowledgedAt}) => acknowledgedAt).length;
      return withCount(state, {announcementId: shown.id, total: rows.length, acknowledged});
    },
    [listAnnouncementForUser.success.type]: (state, action: ReceivedAction) => ({
      ...state,
      error: undefined,
      announcementCount: receivedRecords<AnnouncementCount>(action, announcementCountSchemaKey) ?? {},
    }),
    [deleteAnnouncement.success.type]: (state, {payload: id}: ReceivedAction<string>) => ({
      ...state,
      list: withoutRecord(state.list, id),
      announcementCount: withoutRecord(state.announcementCount, id),
    }),
    [updateAnnouncementRecipient.success.type]: (state, action: ReceivedAction) => {
      const row = firstValue(receivedRecords<AnnouncementRecipient>(action, announcementRecipientsSchemaKey));
      const count = state.announcementCount[row?.announcementId ?? ''];
      const {acknowledge} = (action.meta ?? {}) as Partial<actions.RecipientUpdate>;
      return count && acknowledge ? withCount(state, {...count, acknowledged: count.acknowledged + 1}) : state;
    },
  },
});

export const announcementRecipients = entitySlice<AnnouncementRecipient>(announcementRecipientsSchemaKey, {
  merge: [
    ackPendingCompAnnouncement.success,
    updateAnnouncementRecipient.success,
    showAnnouncement.success,
    createAnnouncement.success,
    listAnnouncementForUser.success,
  ],
  on: {
    [deleteAnnouncement.success.type]: (state, {payload: id}: ReceivedAction<string>) => ({
      list: Object.fromEntries(Object.entries(state.list).filter(([, {announcementId}]) => announcementId !== id)),
    }),
  },
});
