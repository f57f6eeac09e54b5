import {createSelector} from 'reselect';
import {unique} from '../../core/values';
import {CONTRACT_TYPES} from '../../store/constants';
import {getGroupedRoleUsers} from '../../team/state/selectors';
import {getFilterContractTypes, getFilterRoleIds, getFilterUserIds} from './weekDetail';
import {getUserRoleLookupByContract} from './weekStaff';

export const getFilteredRoleUserIds = createSelector([getFilterRoleIds, getGroupedRoleUsers], (roleIds, roleUsers) =>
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

/** Who meets every criterion that the manager has set; nobody as long as there is none. */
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
