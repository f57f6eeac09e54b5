import {useMemo, useState} from 'react';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ALL_SECTIONS} from '@/model/section';
import {getUserIdsInSections, sltManageableUserIdsForCurrentUser} from '@/store/sections/sectionSelectors';
import {sltNonInactiveUsers} from '@/store/team/selectors';
import {sltTimesheetRowModels, sltUnfetchedUsers} from '@/store/timesheet/orgTimesheetSelectors';

/** Decides whose timesheets are shown: the chosen staff of one outlet, or of all outlets that the user manages. */
export const useStaffFilter = (sectionId: string) => {
  const users = useTypedSelector(sltNonInactiveUsers);
  const managed = useTypedSelector(sltManageableUserIdsForCurrentUser);
  const members = useTypedSelector(getUserIdsInSections)[sectionId];
  const models = useTypedSelector(sltTimesheetRowModels);
  const unfetched = useTypedSelector(sltUnfetchedUsers);
  /** Undefined means everybody, including people who join later. */
  const [chosenIds, setChosenIds] = useState<readonly string[]>();

  const selectedIds = useMemo(() => chosenIds ?? users.map(({uid}) => uid), [chosenIds, users]);
  const shownIds = useMemo(() => {
    const inSection = new Set(sectionId === ALL_SECTIONS ? managed : members);
    return new Set(selectedIds.filter(userId => inSection.has(userId)));
  }, [selectedIds, sectionId, managed, members]);
  return {
    users,
    selectedIds,
    select: setChosenIds,
    reset: () => setChosenIds(undefined),
    timesheetData: useMemo(() => models.filter(({user}) => shownIds.has(user.uid)), [models, shownIds]),
    /** The people whose hours are not loaded yet. */
    missingIds: useMemo(() => unfetched.filter(userId => shownIds.has(userId)), [unfetched, shownIds]),
  };
};
