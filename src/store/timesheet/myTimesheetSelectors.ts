import {createSelector} from 'reselect';
import {by} from '@/core/values';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import {getOwnDayOffs} from '@/store/leave/dayOffSelectors';
import {makeOrgMomenttz, sltThisWeek} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {getShiftSlotsList} from '@/store/schedule/shifts/shiftSlotSelectors';
import type {DayRange} from './orgTimesheetActions';
import {makeRangeTest, sltListDayOff, sltListSlot} from './timesheetItems';

export const sltMyTimesheet = ({myTimesheet}: RootState) => myTimesheet;
/** The first day on show. Until the user chooses other days, these are the present week in the organisation's zone. */
export const getStartDate = (state: RootState) => sltMyTimesheet(state).startDate ?? sltThisWeek(state).startDate;
export const getEndDate = (state: RootState) => sltMyTimesheet(state).endDate ?? sltThisWeek(state).endDate;

export const isMyTimesheetOnShow = (state: RootState, {from, to}: DayRange) =>
  getStartDate(state) === from && getEndDate(state) === to;

/** The hours of the days on show; nothing while only those of other days are known. */
const sltKnownSummaries = (state: RootState) => {
  const {summaryRange, userTimesheetSummary} = sltMyTimesheet(state);
  return summaryRange && isMyTimesheetOnShow(state, summaryRange) ? userTimesheetSummary : undefined;
};

/** The hours of the signed-in user on the days on show, as far as they are known. */
export const getUserTimesheetSummary = (state: RootState) => sltKnownSummaries(state)?.[sltCurrUserId(state) ?? ''];

const sltOwnShiftSlots = createSelector([getShiftSlotsList, sltCurrUserId, sltCurrOrgId], (list, userId, orgId) =>
  Object.values(list).filter(slot => slot.userId === userId && slot.organisationId === orgId),
);

/** The rows of the user's timesheet, the earliest first. */
export const getSortedMyTimesheet = createSelector(
  [
    sltOwnShiftSlots,
    sltListSlot,
    getUserTimesheetSummary,
    getOwnDayOffs,
    sltListDayOff,
    getStartDate,
    getEndDate,
    makeOrgMomenttz,
  ],
  (slots, listSlot, summary, dayOffs, listDayOff, first, last, momenttz) => {
    const isInRange = makeRangeTest(first, last, momenttz);
    const leave = dayOffs.filter(({date}) => first <= date && date <= last);
    return [...leave.map(listDayOff), ...slots.flatMap(slot => listSlot(slot, isInRange, summary))].sort(
      by(({startsAt}) => startsAt),
    );
  },
);
