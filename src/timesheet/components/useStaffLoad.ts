import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {firstValue} from '@/core/values';
import {sltHasFetchedSectionUsers, sltSectionUsersState} from '@/store/profile/sectionSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {getUserSectionsAndChangeToDefaultSection, loadUsers} from '@/store/team/operations';
import {getListLoading, getUserList} from '@/store/team/selectors';

/** Tells whether the staff and their outlets are loaded. Without them the app can't know whose timesheets to show. */
export const useStaffLoad = () => {
  const dispatch = useDispatch<Dispatch>();
  const hasStaff = useTypedSelector(state => Boolean(firstValue(getUserList(state))));
  const hasOutlets = useTypedSelector(sltHasFetchedSectionUsers);
  const isLoading = useTypedSelector(state => getListLoading(state) || sltSectionUsersState(state).isUpdating);
  const isKnown = hasStaff && hasOutlets;
  return {
    isKnown,
    // reloading a known list doesn't hide the timesheets
    isAwaited: isLoading && !isKnown,
    loadMissing: () => {
      if (!hasStaff) void dispatch(loadUsers());
      if (!hasOutlets) void dispatch(getUserSectionsAndChangeToDefaultSection());
    },
  };
};
