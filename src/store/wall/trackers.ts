import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {firstReceived} from '@/core/entitySlice';
import {announcementSchemaKey, type Announcement} from '@/model/announcement';
import {sltAuthIds} from '@/store/profile/selectors';
import {tracker} from '@/store/tracking/trackers';
import {createAnnouncement, trackExportAnnouncementAckReport, type AnnouncementCreation} from './actions';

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
