import {createSelector} from 'reselect';
import {getDayStart, type DateKey, type OrgMomenttz} from '@/core/dates';
import {keyBy} from '@/core/values';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';
import type {DayOff} from '@/model/leave';
import type {ShiftSlot} from '@/model/shiftSlot';
import type {UserTimesheetSummary} from '@/model/timesheet';
import type {WorkMoreRequest} from '@/model/workMoreRequest';
import {sltPendingEARDictbyShiftRecordId} from '@/store/daily/editAttendanceSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltShifts} from '@/store/schedule/shifts/shiftSelectors';
import {sltPendingWorkMoreRequests} from './requests/workMoreRequestSelectors';
import {isAcknowledged} from './timecard/breaks';
import {sltShiftRecordsKeyedByShiftSlotId} from './timecard/shiftRecordSelectors';

/** A shift that has a shift record. */
interface ListedShift {
  /** The id of the shift slot. */
  id: string;
  shiftRecordId: string;
  timeEnd?: string;
  acknowledged: boolean;
}
/** One row of a timesheet. */
export type TimesheetItem = {
  /** In milliseconds: the rows stand in this order. */
  startsAt: number;
} & (
  | {itemType: 'SHIFT_TYPE'; item: ListedShift}
  | {itemType: 'WORKMOREREQUEST_TYPE'; item: WorkMoreRequest}
  | {itemType: 'EDIT_ATTENDANCE_REQUEST_TYPE'; item: EditAttendanceRequest}
  | {itemType: 'DAYOFF_TYPE'; item: DayOff}
);

/** Returns a test for whether a moment lies on the days from `first` to `last`, in the organisation's zone. */
export const makeRangeTest = (first: DateKey, last: DateKey, momenttz: OrgMomenttz) => {
  const [start, end] = [momenttz(first).valueOf(), momenttz(last).add(1, 'day').valueOf()];
  return (time?: string | null) => {
    const moment = Date.parse(time ?? '');
    return start <= moment && moment < end;
  };
};

/**
 * Returns a function that makes the row of a slot. A request that is pending on the slot takes its place.
 * A slot belongs to the days whose hours include it. One that isn't in the hours yet belongs to the day on which it and
 * its shift start: if these are two days, only the service knows. Slots without a shift record have no row.
 */
export const sltListSlot = createSelector(
  [sltShifts, sltShiftRecordsKeyedByShiftSlotId, sltPendingWorkMoreRequests, sltPendingEARDictbyShiftRecordId],
  (shifts, records, workMoreRequests, edits) => {
    const workMore = keyBy(Object.values(workMoreRequests), ({shiftRecordId}) => shiftRecordId);
    return (
      {id, shiftId, timeStart, timeEnd}: ShiftSlot,
      isInRange: ReturnType<typeof makeRangeTest>,
      summary?: UserTimesheetSummary,
    ): readonly TimesheetItem[] => {
      const [shift, record] = [shifts[shiftId], records[id]];
      if (!shift || !record) return [];
      const start = timeStart ?? shift.timeStart;
      const isListed = (isInRange(start) && isInRange(shift.timeStart)) || id in (summary?.actualShiftBreakdown ?? {});
      if (!isListed) return [];
      const startsAt = Date.parse(start);
      const [more, edit] = [workMore[record.id], edits[record.id]];
      if (more) return [{startsAt, itemType: 'WORKMOREREQUEST_TYPE', item: more}];
      if (edit) return [{startsAt, itemType: 'EDIT_ATTENDANCE_REQUEST_TYPE', item: edit}];
      const item = {id, shiftRecordId: record.id, timeEnd, acknowledged: isAcknowledged(record)};
      return [{startsAt, itemType: 'SHIFT_TYPE', item}];
    };
  },
);

/** Returns a function that makes the row of a day of leave. The row stands before the shifts of that day. */
export const sltListDayOff = createSelector([makeOrgMomenttz], momenttz => (item: DayOff): TimesheetItem => ({
  startsAt: getDayStart(momenttz, item.date),
  itemType: 'DAYOFF_TYPE',
  item,
}));
