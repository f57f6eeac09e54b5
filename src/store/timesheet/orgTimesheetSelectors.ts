import {createSelector} from 'reselect';
import {getDayStart} from '@/core/dates';
import {keepingSame} from '@/core/keepSame';
import {by, groupBy} from '@/core/values';
import {CLOCK_REQUEST_STATUS, type ClockRequest} from '@/model/clockRequest';
import {DayOffApplicationStatus, type DayOffApplication} from '@/model/leave';
import type {UserTimesheetSummary} from '@/model/timesheet';
import type {User} from '@/model/user';
import {sltCurrOrgId, sltCurrUser} from '@/store/auth/selectors';
import {getDayOffApplicationsList} from '@/store/leave/applicationSelectors';
import {getDayOffList} from '@/store/leave/dayOffSelectors';
import {fixedCicoAppTourIds, scheduledCicoAppTourIds, timeTrackingAppTourIds} from '@/store/onboarding/actions';
import * as tours from '@/store/onboarding/selectors';
import {makeOrgMomenttz, sltThisWeek} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {getShiftSlotsList} from '@/store/schedule/shifts/shiftSlotSelectors';
import {getGroupedUserRoles, getUserList} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import type {GenericRequestState} from './orgTimesheet';
import {getClockRequests} from './requests/clockRequestSelectors';
import {makeRangeTest, sltListDayOff, sltListSlot, type TimesheetItem} from './timesheetItems';

const sltTimesheets = ({timesheet}: RootState) => timesheet;
/** The first day on show. Until a manager chooses other days, these are the present week in the organisation's zone. */
export const sltStartDate = (state: RootState) => sltTimesheets(state).startDate ?? sltThisWeek(state).startDate;
export const sltEndDate = (state: RootState) => sltTimesheets(state).endDate ?? sltThisWeek(state).endDate;
export const sltDaysOnShow = (state: RootState) => ({from: sltStartDate(state), to: sltEndDate(state)});
export const sltTimesheetQuery = (state: RootState) => sltTimesheets(state).query;
export const sltFetchTimesheetRosterStatus = (state: RootState) =>
  sltTimesheets(state).fetchTimesheetRosterState.status;
export const sltOverrideShiftTimecardStatus = (state: RootState) =>
  sltTimesheets(state).overrideShiftTimecardState.status;
export const sltUserTimesheetSummaries = (state: RootState) => sltTimesheets(state).userTimesheetSummary;
export const sltDiscrepancies = (state: RootState) => sltTimesheets(state).discrepancies;
export const sltIsExporting = (state: RootState) => sltTimesheets(state).isExporting;

type OfUser = {userId: string};
export const sltUserTimesheetSummaryByUserId = (state: RootState, {userId}: OfUser): UserTimesheetSummary | undefined =>
  sltUserTimesheetSummaries(state)[userId];
/** The free days that the service has granted for a person's work on a shift. */
export const sltOffInLieuAutomationBreakdown = (
  state: RootState,
  {userId, shiftRecordId}: OfUser & {shiftRecordId: string},
) => sltUserTimesheetSummaryByUserId(state, {userId})?.offInLieuCount?.[shiftRecordId];

export type OrgTimesheetItem =
  | TimesheetItem
  | {startsAt: number; itemType: 'DAYOFFAPPLICATION_TYPE'; item: DayOffApplication}
  | {startsAt: number; itemType: 'CLOCKREQUEST_TYPE'; item: ClockRequest};

/** One person's part of the list. */
export interface TimesheetRowModel {
  user: Partial<User> & {uid: string};
  items: readonly OrgTimesheetItem[];
}

/** While a tour runs, its demo shift is the only one on show. */
const sltTourShiftSlotId = (state: RootState) => {
  if (tours.sltIsScheduledCicoAppTourOn(state)) return scheduledCicoAppTourIds.shiftSlot;
  if (tours.sltIsFixedCicoAppTourOn(state)) return fixedCicoAppTourIds.shiftSlot;
  return tours.sltCanStartAppTour(state) ? timeTrackingAppTourIds.shiftSlot : undefined;
};

const sltStaffByName = createSelector([getUserList], users =>
  Object.values(users)
    .map(user => ({user, name: getFullName(user).toLowerCase()}))
    .sort(by(({name}) => name))
    .map(({user}) => user),
);
/** The people who have a timesheet, in the order of their names. Ids that the staff list does not know are left out. */
const sltRoster = createSelector(
  [(state: RootState) => sltTimesheets(state).fetchUserTimesheetStates, sltStaffByName],
  (states, staff) => {
    const stateOf = new Map(states.map(({userId, state}) => [userId, state]));
    return staff.flatMap(user => {
      const state = stateOf.get(user.uid);
      return state ? [{user, state}] : [];
    });
  },
);
const makeUserFilter = (status: GenericRequestState['status']) =>
  createSelector([sltRoster], roster => roster.filter(({state}) => state.status === status).map(({user}) => user.uid));
/** The people whose timesheets have not been asked for yet. */
export const sltUnfetchedUsers = makeUserFilter('idle');
export const sltAwaitedUsers = makeUserFilter('loading');
export const sltFetchedUserCount = (state: RootState) => sltRoster(state).length - sltUnfetchedUsers(state).length;

const shown: GenericRequestState = {status: 'succeeded', error: null};
/** Nothing for somebody who is not on the roster. */
export const sltFetchUserTimesheetState = (state: RootState, {userId}: {userId: string}) =>
  sltTourShiftSlotId(state)
    ? shown
    : sltTimesheets(state).fetchUserTimesheetStates.find(entry => entry.userId === userId)?.state;

/** Each person's rows on the days on show, the earliest first. */
const sltItemsByUser = createSelector(
  [
    getDayOffList,
    sltListDayOff,
    getShiftSlotsList,
    sltListSlot,
    getDayOffApplicationsList,
    getClockRequests,
    sltStartDate,
    sltEndDate,
    makeOrgMomenttz,
    sltCurrOrgId,
    sltUserTimesheetSummaries,
  ],
  (dayOffs, listDayOff, slots, listSlot, applications, clockRequests, first, last, momenttz, orgId, summaries) => {
    const isInRange = makeRangeTest(first, last, momenttz);
    const items: {userId: string; row: OrgTimesheetItem}[] = [];
    const list = (userId: string | null | undefined, ...rows: readonly OrgTimesheetItem[]) => {
      if (userId) items.push(...rows.map(row => ({userId, row})));
    };
    for (const dayOff of Object.values(dayOffs)) {
      if (first <= dayOff.date && dayOff.date <= last) list(dayOff.userId, listDayOff(dayOff));
    }
    for (const slot of Object.values(slots)) {
      const {userId, organisationId} = slot;
      if (userId && organisationId === orgId) list(userId, ...listSlot(slot, isInRange, summaries[userId]));
    }
    for (const item of Object.values(applications)) {
      const {userId, status, startDate} = item;
      if (status !== DayOffApplicationStatus.PENDING || startDate < first || last < startDate) continue;
      list(userId, {startsAt: getDayStart(momenttz, startDate), itemType: 'DAYOFFAPPLICATION_TYPE', item});
    }
    for (const item of Object.values(clockRequests)) {
      const {time, createdBy} = item.ClockInRecord ?? {};
      if (item.status !== CLOCK_REQUEST_STATUS.PENDING || item.organisationId !== orgId || !isInRange(time)) continue;
      list(createdBy, {startsAt: Date.parse(time ?? ''), itemType: 'CLOCKREQUEST_TYPE', item});
    }
    return groupBy(items.sort(by(({row}) => row.startsAt)), ({userId}) => userId);
  },
);

/** Whether somebody's hours are on show, or should be: a first shift on these days can be newer than the list. */
export const sltShowsHours = (state: RootState, userId: string) => {
  const asked = sltTimesheets(state).fetchUserTimesheetStates.find(entry => entry.userId === userId);
  return asked ? asked.state.status !== 'idle' : userId in sltItemsByUser(state);
};

const sltTourRowModels = createSelector(
  [sltTourShiftSlotId, getShiftSlotsList, sltListSlot, sltCurrUser],
  (slotId, slots, listSlot, {uid = '', ...user}): readonly TimesheetRowModel[] => {
    const slot = slots[slotId ?? ''];
    return [{user: {...user, uid}, items: slot ? listSlot(slot, () => true) : []}];
  },
);
const sltStaffRowModels = createSelector(
  [sltRoster, sltItemsByUser],
  keepingSame((roster, items): readonly TimesheetRowModel[] =>
    roster
      .filter(({state}) => state.status !== 'idle')
      .map(({user}) => ({user, items: (items[user.uid] ?? []).map(({row}) => row)})),
  ),
);
/** Everybody whose timesheet was asked for. While a tour runs, this is the signed-in user alone. */
export const sltTimesheetRowModels = (state: RootState) =>
  sltTourShiftSlotId(state) ? sltTourRowModels(state) : sltStaffRowModels(state);

/** Counts for everybody who has a job, not only for the people on show. */
export const sltDiscrepancyCount = createSelector([sltDiscrepancies, getGroupedUserRoles], (counts, roles) =>
  Object.entries(counts).reduce((total, [userId, count]) => total + (roles[userId] ? count : 0), 0),
);
