import {combineEpics} from 'redux-observable';
import {filter, groupBy, map, mergeMap} from 'rxjs';
import {firstReceived, pickReceived} from '@/core/entitySlice';
import {makeOnce} from '@/core/makeOnce';
import {announcementSchemaKey, type Announcement} from '@/model/announcement';
import {sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {answerFlow, requestFlow, type AppEpic} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import {
  ackPendingCompAnnouncement,
  createAnnouncement,
  deleteAnnouncement,
  listAnnouncementForUser,
  showAnnouncement,
  updateAnnouncementRecipient,
} from './actions';
import {sltAnnouncementFeed} from './announcementSelectors';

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
/** Sends the updates of one recipient's copy in their order. Those of different copies don't wait for each other. */
const updateAnnouncementRecipientFlow: AppEpic = (action$, state$, endpoints) =>
  action$.pipe(
    filter(updateAnnouncementRecipient.request.match),
    map(({payload}) => updateAnnouncementRecipient.request(payload, payload)),
    groupBy(({payload}) => payload.id),
    mergeMap(updates => updateRecipientCall(updates, state$, endpoints)),
  );

const createCall = requestFlow(createAnnouncement, 'together', ({announcement}, creation, state) => {
  const known = sltAnnouncementFeed(state);
  const isNew = ({id, createdBy, message}: Announcement) =>
    createdBy === sltCurrUserId(state) && message === creation.message && !known.some(other => other.id === id);
  return makeOnce('announcement', {
    fields: creation,
    make: () => announcement.createAnnouncement(creation),
    find: async () => {
      const listed = await announcement.listAnnouncementsForUser({userId: sltCurrUserId(state)});
      const found = firstReceived<Announcement>(
        pickReceived(listed, announcementSchemaKey, isNew),
        announcementSchemaKey,
      );
      return found && announcement.showAnnouncement(found.id);
    },
  });
});
const createAnnouncementFlow: AppEpic = (action$, state$, endpoints) =>
  createCall(
    action$.pipe(
      filter(createAnnouncement.request.match),
      map(({payload, meta}) => {
        const {sectionIds, contractType} = payload;
        return createAnnouncement.request(payload, {...meta, sectionIds, contractType});
      }),
    ),
    state$,
    endpoints,
  );

/** Shows a toast when an acknowledgement has failed. That a copy could not be marked as read concerns nobody. */
const toldAcknowledgements: AppEpic = (action$, state$, endpoints) =>
  toastFailures(updateAnnouncementRecipient)(
    action$.pipe(filter(action => updateAnnouncementRecipient.failure.match(action) && !!action.meta?.acknowledge)),
    state$,
    endpoints,
  );

export const announcementEpics = combineEpics(
  createAnnouncementFlow,
  requestFlow(deleteAnnouncement, 'together', async ({announcement}, id) => {
    await announcement.deleteAnnouncement(id);
    return id;
  }),
  answerFlow(listAnnouncementForUser, 'newestOnly', async ({announcement}, {start, end}, state) => {
    const momenttz = makeOrgMomenttz(state);
    const from = start ? momenttz(start).valueOf() : undefined;
    const until = end ? momenttz(end).endOf('day').valueOf() : undefined;
    const listed = await announcement.listAnnouncementsForUser({start, end, userId: sltCurrUserId(state)});
    return [listAnnouncementForUser.success(listed, {from, until})];
  }),
  requestFlow(showAnnouncement, 'newestOnly', ({announcement}, id) => announcement.showAnnouncement(id)),
  updateAnnouncementRecipientFlow,
  toastFailures(createAnnouncement, deleteAnnouncement, ackPendingCompAnnouncement),
  toldAcknowledgements,
);
