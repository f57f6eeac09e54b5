import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {keyBy} from '../../core/values';
import type {OrgUserDetail} from '../../store/entities/orgUserDetails';

// Staff that the hiring product has placed here: the staff list lacks them.

export const sltTalvioOrgUserDetailsState = ({talvio}: RootState) => talvio.orgUserDetails;
export const sltTalvioOrgUserDetails = (state: RootState) => sltTalvioOrgUserDetailsState(state).entities;
export const sltTalvioOudUserIdMap = createSelector([sltTalvioOrgUserDetails], details =>
  keyBy(Object.values(details), ({userId}) => userId),
);
/** Nothing for the organisation's own staff. */
export const sltTalvioOrgUserDetailByUserId = (
  state: RootState,
  {userId}: {userId: string},
): OrgUserDetail | undefined => sltTalvioOudUserIdMap(state)[userId];

export const getOrgUserName = ({orgUserFirstName, orgUserLastName}: Partial<OrgUserDetail> = {}) =>
  `${orgUserFirstName ?? ''} ${orgUserLastName ?? ''}`.trim();
