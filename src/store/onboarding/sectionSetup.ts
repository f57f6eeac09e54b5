import {createAction} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import {filter, map} from 'rxjs';
import {track} from '@/core/analytics';
import type {AttendanceMethod} from '@/model/section';
import type {RecurringShiftRules} from '@/model/shiftRules';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {fetchSections, updateSection} from '@/store/profile/actions';
import {sltOrgDetailLoading} from '@/store/profile/organisationDetailSelectors';
import {sltSectionsByCurrOrgId} from '@/store/profile/sectionSelectors';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import type {AppEpic} from '@/store/requestFlow';
import type {RootState} from '@/store/rootReducer';
import {tracker} from '@/store/tracking/trackers';

// A new business chooses how its first section takes attendance.

export const trackSetupOnboardingAttendanceMethod = createAction<{attendanceMethod?: AttendanceMethod}>(
  'Setup Onboarding Attendance Method',
);
export const trackSetupOnboardingFixedShiftTiming = createAction<{
  recurringShiftRules: RecurringShiftRules;
  attendanceMethod: AttendanceMethod;
}>('Setup Onboarding Fixed Shift Timing');

export const sltSectionToSetUp = (state: RootState) => sltSectionsByCurrOrgId(state)[0];
/** Until the organisation's flags have come, which lead on. */
export const sltIsSettingUpSection = (state: RootState) =>
  sltIsLoadingByActionName(state, {actionNames: [updateSection.request.type]}) || sltOrgDetailLoading(state);

/** The app goes on with the section as it is now. */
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
