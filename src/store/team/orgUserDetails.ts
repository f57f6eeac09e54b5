import {entitySlice, mergeRecords, when, type ListState} from '@/core/entitySlice';
import {orgUserDetailsSchemaKey, type OrgUserDetail} from '@/model/orgUserDetail';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail, patchOrgUserDetail} from './actions';

interface OrgUserDetailsState extends ListState<OrgUserDetail> {
  readonly own: OrgUserDetail | null;
}

const keepOwn = (state: OrgUserDetailsState, own: OrgUserDetail) => mergeRecords({...state, own}, {[own.id]: own});

export const orgUserDetails = entitySlice<OrgUserDetail, OrgUserDetailsState>(orgUserDetailsSchemaKey, {
  initial: {own: null},
  replace: [fetchOrgUserDetails.success],
  on: [
    when(fetchOwnOrgUserDetail.success, (state, {payload}) => (payload ? keepOwn(state, payload) : {own: null})),
    when(patchOrgUserDetail.success, (state, {payload: {OrgUserDetail: own}}) => (own ? keepOwn(state, own) : state)),
  ],
});
