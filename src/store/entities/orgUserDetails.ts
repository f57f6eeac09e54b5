import type {DateKey} from '../../core/dates';
import {entitySlice, mergeRecords, type ListState, type ReceivedAction} from '../../core/entitySlice';
import {fetchOrgUserDetails, fetchOwnOrgUserDetail, patchOrgUserDetail} from '../../team/state/actions';
import type {MobileScheduleViewType} from '../constants';
import type {DayOffApprovalGroup} from '../enums';
import {orgUserDetailsSchemaKey} from '../schemas';

/** A person's employment in the organisation. */
export interface OrgUserDetail {
  id: string;
  userId: string;
  /** Only for staff whom the staff list lacks. */
  orgUserFirstName?: string | null;
  orgUserLastName?: string | null;
  joinDate?: DateKey | null;
  resignDate?: DateKey | null;
  /** Placed through the hiring product. */
  isCasual?: boolean;
  /** May ask for other times on the record of a shift. */
  allowSubmitEAR?: boolean;
  mobileScheduleDefaultView?: MobileScheduleViewType | null;
  defaultLeaveHour?: number | null;
  /** Who approves this person's leave. There is a second stage only when its group is set. */
  firstDayOffApprovalGroup?: DayOffApprovalGroup | null;
  firstDayOffApproverId?: string | null;
  secondDayOffApprovalGroup?: DayOffApprovalGroup | null;
  secondDayOffApproverId?: string | null;
}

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
