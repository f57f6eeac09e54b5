import {createSelector} from 'reselect';
import {unique} from '@/core/values';
import {CONTRACT_TYPES} from '@/model/user';
import type {RootState} from '@/store/rootReducer';
import {getGroupedRoleUsers} from '@/store/team/selectors';
import {getUserRoleLookupByContract} from '../assigning/weekStaff';

const sltFilter = ({weekDetail}: RootState) => weekDetail.filter;
export const sltIsFilterOpen = (state: RootState) => sltFilter(state).open;
export const getFilterUserIds = (state: RootState) => sltFilter(state).userIds;
export const getFilterContractTypes = (state: RootState) => sltFilter(state).contractTypes;
export const getFilterRoleIds = (state: RootState) => sltFilter(state).roleIds;
export const sltIsFilterActive = (state: RootState) =>
  [getFilterUserIds, getFilterContractTypes, getFilterRoleIds].some(sltChosen => sltChosen(state).length > 0);

const getFilteredRoleUserIds = createSelector([getFilterRoleIds, getGroupedRoleUsers], (roleIds, roleUsers) =>
  roleIds.flatMap(id => roleUsers[id]?.map(({userId}) => userId) ?? []),
);
const sltContractUserIds = createSelector(
  [getFilterContractTypes, getUserRoleLookupByContract],
  (contractTypes, {fullTimers, partTimers}) =>
    [
      ...(contractTypes.includes(CONTRACT_TYPES.FULLTIME) ? fullTimers : []),
      ...(contractTypes.includes(CONTRACT_TYPES.PARTTIME) ? partTimers : []),
    ].map(({uid}) => uid),
);

/** The ids of the staff who meet all criteria of the filter. Without any criterion the list is empty. */
export const sltFinalFilteredUserIds = createSelector(
  [getFilterUserIds, getFilterContractTypes, sltContractUserIds, getFilterRoleIds, getFilteredRoleUserIds],
  (userIds, contractTypes, contractUserIds, roleIds, roleUserIds) => {
    const [first = [], ...others] = [
      ...(userIds.length ? [userIds] : []),
      ...(contractTypes.length ? [contractUserIds] : []),
      ...(roleIds.length ? [roleUserIds] : []),
    ];
    return unique(first).filter(id => others.every(ids => ids.includes(id)));
  },
);
