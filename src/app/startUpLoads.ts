import {sltCurrAccessLevel, sltCurrOrgId, sltCurrUserId, sltIsManagerOrOwner} from '../auth/state/selectors';
import {fetchAvailableChallenges} from '../engagement/state/challenges';
import {fetchOwnEngagementCoin} from '../engagement/state/coins';
import {fetchOwnRewardRedemptionApplications} from '../engagement/state/redemptions';
import {fetchAvailableRewards} from '../engagement/state/rewards';
import {fetchDayOffTypes} from '../leave/state/leaveTypes';
import {showUserOnboarding} from '../onboarding/state/actions';
import {fetchOrgs, fetchOwnUserSettings, showOrgDetails} from '../profile/state/actions';
import {sltEngagementModuleEnabled, sltIsClientOrg, sltOrgDetail} from '../profile/state/organisationDetailSelectors';
import {initializeWeeks} from '../schedule/state/weekList';
import {fetchSpecialRateDates} from '../schedule/state/weekOperations';
import {fetchApplicationSettings} from '../store/applicationSettings';
import {fetchLanguages} from '../store/languages';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail} from '../team/state/actions';
import {fetchCasuals} from '../team/state/casuals';
import {fetchRoles, getUserSectionsAndChangeToDefaultSection, loadUsers} from '../team/state/operations';
import {listAnnouncementForUser} from '../wall/state/actions';
import type {RootState} from './rootReducer';
import type {Dispatch} from './store';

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
