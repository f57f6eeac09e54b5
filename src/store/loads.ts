import type {Action} from 'redux';
import {fetchApplicationSettings, fetchLanguages} from '@/store/app/actions';
import {
  fetchAvailableChallenges,
  fetchAvailableRewards,
  fetchOwnEngagementCoin,
  fetchOwnRewardRedemptionApplications,
} from '@/store/engagement/actions';
import {listDayOffTypes} from '@/store/leave/actions';
import {showUserOnboarding} from '@/store/onboarding/actions';
import {fetchCurrentOrg, fetchOrgs, fetchOwnUserSettings, showOrgDetails} from '@/store/profile/actions';
import {fetchSpecialRateDatesFamily} from '@/store/schedule/actions';
import {shiftSlotActions} from '@/store/schedule/shifts/shiftSlotActions';
import {findOwnSections} from '@/store/sections/actions';
import {fetchOrgRoles, fetchOrgUserDetails, fetchOwnOrgUserDetail, loadUsersFamily} from '@/store/team/actions';
import {fetchClockRequestsFamily} from '@/store/timesheet/requests/clockRequestActions';
import {listAnnouncementForUser} from '@/store/wall/actions';
import {casualsActions} from './team/casuals';

/** What the app must know from the service, each with the actions that tell whether it has come. */
export const needed = {
  organisation: showOrgDetails,
  organisations: fetchOrgs,
  ownOrganisation: fetchCurrentOrg,
  ownSections: findOwnSections,
  staff: loadUsersFamily,
  roles: fetchOrgRoles,
  ownEmployment: fetchOwnOrgUserDetail,
  employments: fetchOrgUserDetails,
  casuals: casualsActions,
  leaveTypes: listDayOffTypes,
  specialRateDates: fetchSpecialRateDatesFamily,
  announcements: listAnnouncementForUser,
  applicationSettings: fetchApplicationSettings,
  languages: fetchLanguages,
  ownSettings: fetchOwnUserSettings,
  onboarding: showUserOnboarding,
  rewards: fetchAvailableRewards,
  coins: fetchOwnEngagementCoin,
  challenges: fetchAvailableChallenges,
  redemptions: fetchOwnRewardRedemptionApplications,
  clockableShifts: shiftSlotActions.fetchClockableShiftSlot,
  clockRequests: fetchClockRequestsFamily,
} as const;
export type LoadName = keyof typeof needed;
export const loadNames = Object.keys(needed) as readonly LoadName[];

interface LoadState {
  /** It is known, though perhaps no longer new. */
  readonly hasCome: boolean;
  /** The last attempt has failed. */
  readonly hasFailed: boolean;
}
/** A load that nobody has asked for in this session is absent. */
type Loads = {readonly [Name in LoadName]?: LoadState};

const effects: Record<string, {name: LoadName; change: Partial<LoadState>}> = Object.fromEntries(
  loadNames.flatMap(name => {
    const {request, success, failure} = needed[name];
    return [
      [request.type, {name, change: {hasFailed: false}}],
      [success.type, {name, change: {hasCome: true, hasFailed: false}}],
      [failure.type, {name, change: {hasFailed: true}}],
    ];
  }),
);

export const loads = (state: Loads = {}, {type}: Action<string>): Loads => {
  const effect = effects[type];
  if (!effect) return state;
  const {name, change} = effect;
  return {...state, [name]: {hasCome: false, hasFailed: false, ...state[name], ...change}};
};
