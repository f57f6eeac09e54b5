/*
 * Picks from the store what the signed-in user sees of their own timesheet: the hours, and one
 * list in which shifts and days off are mixed by start time. Both follow the start and end dates
 * kept by myTimesheet.
 */
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {sltCurrOrgId, sltCurrUserId} from '../../auth/state/selectors';
import {by} from '../../core/values';
import {getOwnDayOffs} from '../../leave/state/dayOffs';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {getShiftSlotsList} from '../../store/selectors/shiftSlots';
import {getEndDate, getStartDate, sltKnownSummaries} from './myTimesheet';
import {makeRangeTest, sltListDayOff, sltListSlot} from './timesheetItems';

/** The hours of the signed-in user on the days on show, as far as they are known. */
export const getUserTimesheetSummary = (state: RootState) => sltKnownSummaries(state)?.[sltCurrUserId(state) ?? ''];

/**
 * Kept apart from the list below so that a change of dates does not filter all slots again.
 */
const sltOwnShiftSlots = createSelector([getShiftSlotsList, sltCurrUserId, sltCurrOrgId], (list, userId, orgId) =>
  Object.values(list).filter(slot => slot.userId === userId && slot.organisationId === orgId),
);

/** The user's days, the earliest first. */
export const getSortedMyTimesheet = createSelector(
  [sltOwnShiftSlots, sltListSlot, getOwnDayOffs, sltListDayOff, getStartDate, getEndDate, makeOrgMomenttz],
  (slots, listSlot, dayOffs, listDayOff, first, last, momenttz) => {
    const isInRange = makeRangeTest(first, last, momenttz);
    // Both ends count, so leave on the last day is still listed.
    const leave = dayOffs.filter(({date}) => first <= date && date <= last);
    // A slot can give several items or none, hence flatMap. The sort works on the new array and
    // leaves the memoised inputs as they were.
    return [...leave.map(listDayOff), ...slots.flatMap(slot => listSlot(slot, isInRange))].sort(
      by(({startsAt}) => startsAt),
    );
  },
);
