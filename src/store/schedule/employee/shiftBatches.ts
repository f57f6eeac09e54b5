import {createSelector} from 'reselect';
import {getDateKey, type DateKey, type OrgMomenttz, mondayOf} from '@/core/dates';
import {by, groupBy, unique} from '@/core/values';
import {REQUEST_TYPE, type OwnShiftRequest, type RequestType} from '@/model/shiftRequest';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {sltUpcomingShiftsWithShiftSlots} from '../shifts/filledShiftSelectors';
import {sltAllWeeks} from '../weeks/weekSelectors';
import {updateShiftAvailabilityRequests} from './requests';

// Sorts shifts and requests for the employee's lists, which show weeks, their days, and a card for each outlet.

interface Place {
  timeStart: string;
  sectionId?: string;
  /** The Monday of the schedule that the item belongs to. Without it the week of `timeStart` counts. */
  weekStart?: DateKey;
}
interface WeekOfDays {
  weekStart: DateKey;
  /** The days on which an item begins. */
  days: readonly DateKey[];
}
/** The items by day, and within a day by the id of their section. */
type SectionsPerDay<Item> = Readonly<Record<DateKey, Readonly<Record<string, readonly Item[]>>>>;

/** Sorts items by their start, and groups them into weeks, days and sections. */
export const batch = <Item>(items: readonly Item[], placeOf: (item: Item) => Place, momenttz: OrgMomenttz) => {
  const placed = items
    .map(item => {
      const {timeStart, sectionId = '', weekStart} = placeOf(item);
      const day = getDateKey(momenttz(timeStart));
      return {item, sectionId, day, time: Date.parse(timeStart), weekStart: weekStart ?? mondayOf(day)};
    })
    .sort(by(({time}) => time));
  const weeks = Object.entries(groupBy(placed, ({weekStart}) => weekStart))
    .map(([weekStart, ofWeek]): WeekOfDays => ({weekStart, days: unique(ofWeek.map(({day}) => day))}))
    .sort(by(({weekStart}) => weekStart));
  const sectionsPerDay: SectionsPerDay<Item> = Object.fromEntries(
    Object.entries(groupBy(placed, ({day}) => day)).map(([day, ofDay]) => [
      day,
      Object.fromEntries(
        Object.entries(groupBy(ofDay, ({sectionId}) => sectionId)).map(([id, list]) => [
          id,
          list.map(({item}) => item),
        ]),
      ),
    ]),
  );
  return {weeks, sectionsPerDay};
};

/** The shifts to which the signed-in user is assigned. */
export const sltOwnShiftBatches = createSelector(
  [sltUpcomingShiftsWithShiftSlots, sltAllWeeks, makeOrgMomenttz],
  (shifts, weeks, momenttz) =>
    batch(
      Object.values(shifts),
      ({timeStart, sectionId, weekId}) => ({timeStart, sectionId, weekStart: weeks[weekId]?.start}),
      momenttz,
    ),
);

export const sltIsRequestsLoading = ({requests}: RootState) => requests.loading;
export const sltRequestsError = ({requests}: RootState) => requests.error;
const answering = {actionNames: [updateShiftAvailabilityRequests.request.type]};
/** Whether the user's answers to requests are being sent. */
export const sltIsAnswering = (state: RootState) => sltIsLoadingByActionName(state, answering);

/** Whether the requested shift still has an open slot. If not, it is no longer offered. */
export const hasOpenSeat = ({Shift: {ShiftSlots}}: OwnShiftRequest) =>
  !ShiftSlots || ShiftSlots.some(({userId}) => !userId);

const requestsOf = (wanted: RequestType) => {
  const sltRequests = createSelector([({requests}: RootState) => requests.requests], requests =>
    requests.filter(({type}) => type === wanted),
  );
  const placeOf = ({Shift, sectionId}: OwnShiftRequest) => ({
    timeStart: Shift.timeStart,
    sectionId,
    weekStart: Shift.Week?.start,
  });
  return {
    sltRequests,
    sltBatches: createSelector([sltRequests, makeOrgMomenttz], (requests, momenttz) =>
      batch(requests.filter(hasOpenSeat), placeOf, momenttz),
    ),
  };
};
/** The requests to the signed-in user. A normal one asks whether they could work, an alert to take a shift at once. */
export const shiftRequests = {
  [REQUEST_TYPE.NORMAL]: requestsOf(REQUEST_TYPE.NORMAL),
  [REQUEST_TYPE.ALERT]: requestsOf(REQUEST_TYPE.ALERT),
};
