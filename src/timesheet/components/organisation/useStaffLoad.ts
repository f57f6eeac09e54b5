import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {useTypedSelector} from '../../../core/storeAccess';
import {firstValue} from '../../../core/values';
import {sltHasFetchedSectionUsers, sltSectionUsersState} from '../../../store/selectors/sections';
import {getUserSectionsAndChangeToDefaultSection, loadUsers} from '../../../team/state/operations';
import {getListLoading, getUserList} from '../../../team/state/selectors';

/** Without the staff and their outlets there is no telling whose timesheets to show. */
export const useStaffLoad = () => {
  const dispatch = useDispatch<Dispatch>();
  const hasStaff = useTypedSelector(state => Boolean(firstValue(getUserList(state))));
  const hasOutlets = useTypedSelector(sltHasFetchedSectionUsers);
  const isLoading = useTypedSelector(state => getListLoading(state) || sltSectionUsersState(state).isUpdating);
  const isKnown = hasStaff && hasOutlets;
  return {
    isKnown,
    // a list that is only read anew leaves the timesheets where they are
    isAwaited: isLoading && !isKnown,
    loadMissing: () => {
      if (!hasStaff) void dispatch(loadUsers());
      if (!hasOutlets) void dispatch(getUserSectionsAndChangeToDefaultSection());
    },
  };
};
