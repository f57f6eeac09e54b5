import {fetchApplicationSettings, fetchLanguages} from '@/store/app/actions';
import {sltCurrAccessLevel, sltCurrOrgId, sltCurrUserId, sltIsManagerOrOwner} from '@/store/auth/selectors';
import {
  fetchAvailableChallenges,
  fetchAvailableRewards,
  fetchOwnEngagementCoin,
  fetchOwnRewardRedemptionApplications,
} from '@/store/engagement/actions';
import {fetchDayOffTypes} from '@/store/leave/leaveTypeOperations';
import {showUserOnboarding} from '@/store/onboarding/actions';
import {fetchOrgs, fetchOwnUserSettings, showOrgDetails} from '@/store/profile/actions';
import {sltEngagementModuleEnabled, sltIsClientOrg, sltOrgDetail} from '@/store/profile/organisationDetailSelectors';
import {initializeWeeks} from '@/store/schedule/weeks/weekListOperations';
import {fetchSpecialRateDates} from '@/store/schedule/weeks/weekOperations';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail} from '@/store/team/actions';
import {fetchCasuals, fetchRoles, getUserSectionsAndChangeToDefaultSection, loadUsers} from '@/store/team/operations';
import {listAnnouncementForUser} from '@/store/wall/actions';
import type {RootState} from './rootReducer';
import type {Dispatch} from './storeAccess';

/** Names the user and their place in an organisation, or is empty without one. The loads run again when it changes. */
export const sltStartUpScope = (state: RootState) => {
  const [accessLevel, orgId] = [sltCurrAccessLevel(state), sltCurrOrgId(state)];
  return accessLevel && orgId ? `${sltCurrUserId(state)} ${accessLevel} ${orgId}` : '';
};

/** Starts all loads at once: none waits for another. */
export const loadStartUpData = () => (dispatch: Dispatch) => {
  dispatch(fetchOrgs.request());
  void dispatch(loadUsers());
  void dispatch(getUserSectionsAndChangeToDefaultSection());
  dispatch(fetchApplicationSettings.request());
  dispatch(fetchLanguages.request());
  dispatch(fetchOwnUserSettings.request());
  void dispatch(fetchDayOffTypes());
  dispatch(fetchOwnOrgUserDetail.request());
  void dispatch(fetchRoles());
  dispatch(showOrgDetails.request());
  void dispatch(fetchSpecialRateDates());
  dispatch(listAnnouncementForUser.request({}));
  dispatch(initializeWeeks());
};

/** These loads wait until the store knows whether the user needs them, or in which time zone the organisation is. */
export const furtherLoads: readonly {
  isNeeded: (state: RootState) => boolean;
  load: () => (dispatch: Dispatch) => void;
}[] = [
  {
    // the start of the week depends on the organisation's time zone, which is known only now
    isNeeded: state => Boolean(sltOrgDetail(state).id),
    load: () => dispatch => void dispatch(initializeWeeks()),
  },
  {
    isNeeded: sltEngagementModuleEnabled,
    load: () => dispatch => {
      dispatch(fetchAvailableRewards.request());
      dispatch(fetchOwnEngagementCoin.request());
      dispatch(fetchAvailableChallenges.request());
      dispatch(fetchOwnRewardRedemptionApplications.request());
    },
  },
  {
    isNeeded: sltIsManagerOrOwner,
    load: () => dispatch => {
      dispatch(showUserOnboarding.request());
      dispatch(fetchOrgUserDetails.request());
    },
  },
  {
    isNeeded: state => sltIsManagerOrOwner(state) && Boolean(sltIsClientOrg(state)),
    load: () => dispatch => void dispatch(fetchCasuals()),
  },
];
