import {createSelector} from 'reselect';
import i18n from '@/core/i18n';
import {showToast} from '@/core/toast';
import {sltUserRoleLookup} from '@/store/schedule/assigning/weekStaff';
import {addAndAssignMultiple} from '@/store/schedule/shifts/shiftSlotOperations';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {sltNonSectionlessUserList} from '@/store/team/selectors';
import {getFullName, isActive} from '@/store/team/users';
import {sltAssignedSlots} from './daySelectors';

/** The staff with a job who have no shift in the section that day. */
export const sltInstantAssignUserList = createSelector(
  [sltNonSectionlessUserList, sltUserRoleLookup, sltAssignedSlots],
  (users, roles, slots) => {
    const busy = new Set(slots.map(({userId}) => userId));
    return Object.values(users).filter(user => !busy.has(user.uid) && roles[user.uid] && isActive(user));
  },
);

/** Adds a slot to the shift for each person, in their first job. */
export const assignInstantly =
  (shiftId: string, userIds: readonly string[]) => async (dispatch: Dispatch, getState: GetState) => {
    const roles = sltUserRoleLookup(getState());
    const seats = userIds.map(userId => ({userId, roleId: roles[userId]?.Roles[0]?.id ?? ''}));
    await dispatch(addAndAssignMultiple(shiftId, seats));
    const refused = sltInstantAssignUserList(getState()).filter(({uid}) => userIds.includes(uid));
    // each refusal opens a modal that replaces the one before, so this toast names them all
    if (refused.length > 1) {
      showToast(i18n.t('Could not assign {{names}}', {names: refused.map(getFullName).join(', ')}), 5000);
    }
  };
