import {combineEpics} from 'redux-observable';
import {filter, groupBy, map, mergeMap} from 'rxjs';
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
  requestFlow(listAnnouncementForUser, 'newestOnly', ({announcement}, range) =>
    announcement.listAnnouncementsForUser(range),
  ),
  requestFlow(showAnnouncement, 'newestOnly', ({announcement}, id) => announcement.showAnnouncement(id)),
  updateAnnouncementRecipientFlow,
  toastFailures(createAnnouncement, deleteAnnouncement, ackPendingCompAnnouncement),
  toldAcknowledgements,
);
