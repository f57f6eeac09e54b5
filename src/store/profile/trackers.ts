import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {bulkCreateAccessPointsFamily, deleteAllAccessPointsFamily} from '@/store/sections/accessPoints';
import {changeCurrentSection} from '@/store/sections/actions';
import {tracker} from '@/store/tracking/tracker';
import {changeOrgDetails} from './actions';
import {sltAuthIds, sltCurrOrgName, sltOrgAndSectionProperties} from './selectors';

export const profileTrackers = combineEpics(
  tracker(changeCurrentSection.match, (_action, state) =>
    track('Section Switched or Viewed', sltOrgAndSectionProperties(state)),
  ),
  tracker(changeOrgDetails.success.match, ({payload}, state) => {
    if (!payload.flags?.hasDownloadedApp) return;
    const {organisationId: orgId, userId, sectionId} = sltAuthIds(state);
    track('Downloaded App', {orgName: sltCurrOrgName(state), orgId, userId, sectionId});
  }),
  tracker(bulkCreateAccessPointsFamily.success.match, ({payload}, state) =>
    track('Wifi Network Added', {numAccessPoints: payload.length, ...sltOrgAndSectionProperties(state)}),
  ),
  tracker(deleteAllAccessPointsFamily.success.match, (_action, state) =>
    track('Wifi Network Reset', sltOrgAndSectionProperties(state)),
  ),
);
