import {fetchApplicationSettings, fetchLanguages} from '@/store/app/actions';
import {sltCurrAccessLevel, sltCurrOrgId, sltCurrUserId, sltIsManagerOrOwner} from '@/store/auth/selectors';
import {
  fetchAvailableChallenges,
  fetchAvailableRewards,
  fetchOwnEngagementCoin,
  fetchOwnRewardRedemptionApplications,
} from '@/store/engagement/actions';
import {fetchDayOffTypes} from '@/store/leave/operations';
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

/** Who the loads are for: they run again when this changes. Empty until the token tells a place in an organisation. */
export const sltStartUpScope = (state: RootState) => {
  const [accessLevel, orgId] = [sltCurrAccessLevel(state), sltCurrOrgId(state)];
  return accessLevel && orgId ? `${sltCurrUserId(state)} ${accessLevel} ${orgId}` : '';
};

/** Side by side: nothing waits for another one. */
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

/** What waits until the store knows enough: whether this user needs it, or where the organisation is. */
export const furtherLoads: readonly {
  isNeeded: (state: RootState) => boolean;
  load: () => (dispatch: Dispatch) => void;
}[] = [
  {
    // the week begins when it does in the organisation's time zone, which is known only now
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
