import {combineEpics} from 'redux-observable';
import {requestFlow} from '../../core/requestFlow';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail, patchOrgUserDetail} from './actions';

export const fetchOwnOrgUserDetailFlow = requestFlow(fetchOwnOrgUserDetail, 'newestOnly', ({orgUserDetail}) =>
  orgUserDetail.fetchOwnOrgUserDetail(),
);
export const fetchAllOrgUserDetailsFlow = requestFlow(fetchOrgUserDetails, 'newestOnly', ({orgUserDetail}) =>
  orgUserDetail.fetchAllOrgUserDetails(),
);
export const patchUserDetailsFlow = requestFlow(patchOrgUserDetail, 'inOrder', ({orgUserDetail}, {userId, data}) =>
  orgUserDetail.patchOrgUserDetail(userId, data),
);

export const teamEpics = combineEpics(fetchOwnOrgUserDetailFlow, fetchAllOrgUserDetailsFlow, patchUserDetailsFlow);
