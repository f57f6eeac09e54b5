import {combineEpics} from 'redux-observable';
import {track} from '../../core/analytics';
import {sltAuthIds} from '../../profile/state/selectors';
import {announcementSchemaKey} from '../../store/schemas';
import {firstReceived, tracker} from '../../store/trackers';
import {createAnnouncement, trackExportAnnouncementAckReport, type AnnouncementCreation} from './actions';
import type {Announcement} from './announcements';

export const announcementTrackers = combineEpics(
  tracker(createAnnouncement.success.match, (action, state) => {
    const created = firstReceived<Announcement>(action.payload, announcementSchemaKey);
    if (!created) return;
    const {sectionIds, contractType} = action.meta as AnnouncementCreation;
    track('Announcement Created', {announcementId: created.id, sectionIds, contractType, ...sltAuthIds(state)});
  }),
  tracker(trackExportAnnouncementAckReport.match, ({payload: announcementId}, state) =>
    track('Announcement Exported', {announcementId, ...sltAuthIds(state)}),
  ),
);
