import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {track} from '@/core/analytics';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import type {AppEpic} from '@/store/requestFlow';
import {fetchSections, updateSection} from '@/store/sections/actions';
import {tracker} from '@/store/tracking/tracker';
import {trackSetupOnboardingAttendanceMethod, trackSetupOnboardingFixedShiftTiming} from './actions';

const reloadSectionsFlow: AppEpic = action$ =>
  action$.pipe(
    filter(updateSection.success.match),
    map(() => fetchSections.request()),
  );

export const sectionSetupEpics = combineEpics(
  reloadSectionsFlow,
  tracker(trackSetupOnboardingAttendanceMethod.match, ({type, payload}, state) =>
    track(type, {...payload, ...sltOrgAndSectionProperties(state)}),
  ),
  tracker(
    trackSetupOnboardingFixedShiftTiming.match,
    ({type, payload: {attendanceMethod, recurringShiftRules}}, state) =>
      track(type, {
        attendanceMethod,
        recurringShiftRules: JSON.stringify(recurringShiftRules),
        ...sltOrgAndSectionProperties(state),
      }),
  ),
);
