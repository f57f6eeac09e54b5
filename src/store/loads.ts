import type {Action} from 'redux';
import {fetchApplicationSettings, fetchLanguages, minuteBegan} from '@/store/app/actions';
import {
  fetchAvailableChallenges,
  fetchAvailableRewards,
  fetchOwnEngagementCoin,
  fetchOwnRewardRedemptionApplications,
} from '@/store/engagement/actions';
import {fetchApprovableDayOffApplication, listDayOffTypes} from '@/store/leave/actions';
import {showUserOnboarding} from '@/store/onboarding/actions';
import {fetchCurrentOrg, fetchOrgs, fetchOwnUserSettings, showOrgDetails} from '@/store/profile/actions';
import {fetchSpecialRateDatesFamily} from '@/store/schedule/actions';
import {shiftSlotActions} from '@/store/schedule/shifts/shiftSlotActions';
import {fetchSections, listSectionUsers} from '@/store/sections/actions';
import {fetchOrgRoles, fetchOrgUserDetails, fetchOwnOrgUserDetail, loadUsersFamily} from '@/store/team/actions';
import {fetchClockRequestsFamily, fetchRequestsToDecide} from '@/store/timesheet/requests/clockRequestActions';
import {listAnnouncementForUser} from '@/store/wall/actions';
import {casualsActions} from './team/casuals';
import {notificationsLoaded, notificationsLoadFailed, notificationsLoadStarted} from './wall/notifications';

/** What the app must know from the service, each with the actions that tell whether it has come. */
const needed = {
  organisation: showOrgDetails,
  organisations: fetchOrgs,
  ownOrganisation: fetchCurrentOrg,
  sections: fetchSections,
  sectionMembers: listSectionUsers,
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
  notifications: {request: notificationsLoadStarted, success: notificationsLoaded, failure: notificationsLoadFailed},
  clockRequestsToDecide: fetchRequestsToDecide,
  leaveToDecide: fetchApprovableDayOffApplication,
} as const;
export type LoadName = keyof typeof needed;
export const loadNames = Object.keys(needed) as readonly LoadName[];

interface LoadState {
  /** It is known, though perhaps no longer new. */
  readonly hasCome: boolean;
  /** The last attempt has failed. */
  readonly hasFailed: boolean;
  /** The minute of the last attempt, whoever has made it. */
  readonly askedIn: number;
}
/** A load that nobody has asked for in this session is absent. */
type Loads = {readonly [Name in LoadName]?: LoadState} & {
  /** The present minute. By its change the store also makes everything look at the clock that depends on the time. */
  readonly minute: number;
};

/** Where several lists come with actions of the same types, their `meta` names the list. */
const keyOf = (action: Action<string>) => {
  const {type, meta} = action as {type: string; meta?: {list?: string}};
  return meta?.list ? `${type} ${meta.list}` : type;
};
const steps = ['request', 'success', 'failure'] as const;
const told = new Map(
  loadNames.flatMap(name => steps.map(step => [keyOf(needed[name][step](undefined as never)), {name, step}] as const)),
);
/** What an action tells of one of these loads. */
export const readStep = (action: Action<string>) => told.get(keyOf(action));

export const loads = (state: Loads = {minute: 0}, action: Action<string>): Loads => {
  if (minuteBegan.match(action)) return {...state, minute: action.payload};
  const {name, step} = readStep(action) ?? {};
  if (!name) return state;
  const {hasCome = false, askedIn = state.minute} = state[name] ?? {};
  return {
    ...state,
    [name]: {
      hasCome: hasCome || step === 'success',
      hasFailed: step === 'failure',
      askedIn: step === 'request' ? state.minute : askedIn,
    },
  };
};
