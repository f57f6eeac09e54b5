import {createCachedSelector} from 're-reselect';
import {combineEpics} from 'redux-observable';
import {createSelector} from 'reselect';
import {filter, groupBy, map, mergeMap} from 'rxjs';
import type {RootState} from '../../app/rootReducer';
import {sltCurrUserId} from '../../auth/state/selectors';
import {
  entitySlice,
  receivedRecords,
  withoutRecord,
  type ListState,
  type ReceivedAction,
  type Records,
} from '../../core/entitySlice';
import {pSltAnnouncementId} from '../../core/propSelectors';
import {answerFlow, requestFlow, type AppEpic} from '../../core/requestFlow';
import {toastFailures} from '../../core/toastFailures';
import {by, firstValue} from '../../core/values';
import {announcementCountSchemaKey, announcementRecipientsSchemaKey, announcementSchemaKey} from '../../store/schemas';
import * as actions from './actions';
import {sltWallUnseenCount} from './wallPosts';

const {
  createAnnouncement,
  listAnnouncementForUser,
  showAnnouncement,
  deleteAnnouncement,
  updateAnnouncementRecipient,
  ackPendingCompAnnouncement,
} = actions;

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

// Who has read and acknowledged what

type OfAnnouncement = {announcementId: string};

export const sltAnnouncementRecipientState = ({entities}: RootState) => entities.announcementRecipients;
export const sltAnnouncementRecipientList = createSelector([sltAnnouncementRecipientState], ({list}) =>
  Object.values(list),
);
export const sltRecipientsByAnnouncementId = createCachedSelector(
  [sltAnnouncementRecipientList, pSltAnnouncementId],
  (rows, id) => rows.filter(({announcementId}) => announcementId === id),
)(pSltAnnouncementId);
export const sltRecipientByAnnouncementAndUserId = (
  state: RootState,
  {userId, ...properties}: OfAnnouncement & {userId: string},
) => sltRecipientsByAnnouncementId(state, properties).find(row => row.userId === userId);
export const sltAcknowledgedByAnnouncementId = createCachedSelector([sltRecipientsByAnnouncementId], rows =>
  rows.filter(({acknowledgedAt}) => acknowledgedAt),
)(pSltAnnouncementId);
export const sltUnacknowledgedByAnnouncementId = createCachedSelector([sltRecipientsByAnnouncementId], rows =>
  rows.filter(({acknowledgedAt}) => !acknowledgedAt),
)(pSltAnnouncementId);

const sltOwnRows = createSelector([sltAnnouncementRecipientList, sltCurrUserId], (rows, uid) =>
  rows.filter(({userId}) => userId === uid),
);
export const sltCurrUserUnreadRecipient = createSelector([sltOwnRows], rows => rows.filter(({isRead}) => !isRead));
export const sltCurrUserUnackAnnouncementIds = createSelector([sltOwnRows], rows =>
  rows.flatMap(({acknowledgedAt, announcementId}) => (acknowledgedAt || !announcementId ? [] : [announcementId])),
);
export const sltUnreadCount = (state: RootState) => sltCurrUserUnreadRecipient(state).length;
/** The dot on the tab that leads to them, and to the wall. */
export const sltShowUnreadTabBarIndicator = (state: RootState) => sltUnreadCount(state) + sltWallUnseenCount(state) > 0;

// The announcements themselves

export const sltAnnouncementState = ({entities}: RootState) => entities.announcements;
export const sltAnnouncements = (state: RootState) => sltAnnouncementState(state).list;
export const sltAnnouncementsLoading = (state: RootState) => sltAnnouncementState(state).loading;
export const sltAnnouncementsError = (state: RootState) => sltAnnouncementState(state).error;
export const sltAnnouncementFeed = createSelector([sltAnnouncements], list =>
  Object.values(list)
    .sort(by(({createdAt}) => createdAt))
    .reverse(),
);
export const sltCompulsoryAnnouncements = createSelector([sltAnnouncementFeed], feed =>
  feed.filter(({isCompulsory}) => isCompulsory),
);
export const sltUserCompulsoryUnackAnnouncements = createSelector(
  [sltCompulsoryAnnouncements, sltCurrUserUnackAnnouncementIds],
  (compulsory, ids) => compulsory.filter(({id}) => ids.includes(id)),
);
export const sltAnnouncementCount = (state: RootState) => sltAnnouncementState(state).announcementCount;
export const sltAnnouncementCountById = (state: RootState, {announcementId}: OfAnnouncement) =>
  sltAnnouncementCount(state)[announcementId];

// Calls

const updateRecipientCall = answerFlow(
  updateAnnouncementRecipient,
  'inOrder',
  async ({announcementRecipient}, {id, acknowledge}, {entities}, meta) => {
    // a double tap counts once
    if (acknowledge && entities.announcementRecipients.list[id]?.acknowledgedAt) return [];
    return [
      updateAnnouncementRecipient.success(
        await announcementRecipient.patchAnnouncementRecipient(id, acknowledge),
        meta,
      ),
    ];
  },
);
/** Only the updates of one row wait for each other. */
const updateAnnouncementRecipientFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(updateAnnouncementRecipient.request.match),
    map(({payload}) => updateAnnouncementRecipient.request(payload, payload)),
    groupBy(({payload}) => payload.id),
    mergeMap(updates => updateRecipientCall(updates, state$, endpoints)),
  );

const createCall = requestFlow(createAnnouncement, 'together', async ({announcement}, {onCreated, ...creation}) => {
  const created = await announcement.createAnnouncement(creation);
  onCreated?.();
  return created;
});
const createAnnouncementFlow: AppEpic = (action$, state$, endpoints) =>
  createCall(
    action$.pipe(
      filter(createAnnouncement.request.match),
      map(({payload}) => {
        const {sectionIds, contractType} = payload;
        return createAnnouncement.request(payload, {sectionIds, contractType});
      }),
    ),
    state$,
    endpoints,
  );

/** Nobody needs to hear that a row could not be marked as read. */
const toldAcknowledgements: AppEpic = (action$, state$, endpoints) =>
  toastFailures(updateAnnouncementRecipient)(
    action$.pipe(
      filter(action => Boolean((action as ReceivedAction<unknown, actions.RecipientUpdate>).meta?.acknowledge)),
    ),
    state$,
    endpoints,
  );

export const announcementEpics = combineEpics(
  createAnnouncementFlow,
  requestFlow(deleteAnnouncement, 'together', async ({announcement}, id) => {
    await announcement.deleteAnnouncement(id);
    return id;
  }),
  requestFlow(listAnnouncementForUser, 'newestOnly', ({announcement}, range) =>
    announcement.listAnnouncementsForUser(range),
  ),
  requestFlow(showAnnouncement, 'newestOnly', ({announcement}, id) => announcement.showAnnouncement(id)),
  updateAnnouncementRecipientFlow,
  toastFailures(createAnnouncement, deleteAnnouncement, ackPendingCompAnnouncement),
  toldAcknowledgements,
);
