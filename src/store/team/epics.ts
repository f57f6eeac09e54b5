import {combineEpics} from 'redux-observable';
import {requestFlow} from '@/store/requestFlow';
import {toastFailures} from '@/store/toastFailures';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail, patchOrgUserDetail} from './actions';

const fetchOwnOrgUserDetailFlow = requestFlow(fetchOwnOrgUserDetail, 'newestOnly', ({orgUserDetail}) =>
  orgUserDetail.fetchOwnOrgUserDetail(),
);
const fetchAllOrgUserDetailsFlow = requestFlow(fetchOrgUserDetails, 'newestOnly', ({orgUserDetail}) =>
  orgUserDetail.fetchAllOrgUserDetails(),
);

const patchUserDetailsFlow = requestFlow(patchOrgUserDetail, 'inOrder', ({orgUserDetail}, {userId, data}) =>
  orgUserDetail.patchOrgUserDetail(userId, data),
);

export const teamEpics = combineEpics(
  fetchOwnOrgUserDetailFlow,
  fetchAllOrgUserDetailsFlow,
  patchUserDetailsFlow,
  toastFailures(patchOrgUserDetail),
);
