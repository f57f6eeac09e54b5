import {entitySlice, mergeRecords, type ListState, type ReceivedAction} from '@/core/entitySlice';
import {orgUserDetailsSchemaKey, type OrgUserDetail} from '@/model/orgUserDetail';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail, patchOrgUserDetail} from './actions';

interface OrgUserDetailsState extends ListState<OrgUserDetail> {
  readonly own: OrgUserDetail | null;
}

const keepOwn = (state: OrgUserDetailsState, own: OrgUserDetail) => mergeRecords({...state, own}, {[own.id]: own});

export const orgUserDetails = entitySlice<OrgUserDetail, OrgUserDetailsState>(orgUserDetailsSchemaKey, {
  initial: {own: null},
  replace: [fetchOrgUserDetails.success],
  on: {
    [fetchOwnOrgUserDetail.success.type]: (state, {payload}: ReceivedAction<OrgUserDetail | null>) =>
      payload ? keepOwn(state, payload) : {...state, own: null},
    [patchOrgUserDetail.success.type]: (state, {payload}: ReceivedAction<{OrgUserDetail?: OrgUserDetail}>) =>
      payload.OrgUserDetail ? keepOwn(state, payload.OrgUserDetail) : state,
  },
});
