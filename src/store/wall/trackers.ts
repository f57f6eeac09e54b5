import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {firstReceived} from '@/core/entitySlice';
import {announcementSchemaKey, type Announcement} from '@/model/announcement';
import {sltAuthIds} from '@/store/profile/selectors';
import {tracker} from '@/store/tracking/tracker';
import {createAnnouncement, trackExportAnnouncementAckReport} from './actions';

export const announcementTrackers = combineEpics(
  tracker(createAnnouncement.success.match, ({payload, meta: {sectionIds, contractType} = {}}, state) => {
    const created = firstReceived<Announcement>(payload, announcementSchemaKey);
    if (!created) return;
    track('Announcement Created', {announcementId: created.id, sectionIds, contractType, ...sltAuthIds(state)});
  }),
  tracker(trackExportAnnouncementAckReport.match, ({payload: announcementId}, state) =>
    track('Announcement Exported', {announcementId, ...sltAuthIds(state)}),
  ),
);
