import type {Moment} from 'moment';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {sltCurrOrgId, sltCurrUserId} from '../../auth/state/selectors';
import {getDateKey} from '../../core/dates';
import {by, keyBy} from '../../core/values';
import {sltPendingEARDictbyShiftRecordId, type EditAttendanceRequest} from '../../daily/state/editAttendance';
import {getOwnDayOffs, type DayOff} from '../../leave/state/dayOffs';
import type {WorkMoreRequest} from '../../store/entities/workMoreRequests';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {sltShiftRecordsKeyedByShiftSlotId} from '../../store/selectors/shiftRecords';
import {sltShifts} from '../../store/selectors/shifts';
import {getShiftSlotsList} from '../../store/selectors/shiftSlots';
import {sltPendingWorkMoreRequests} from '../../store/selectors/workMoreRequests';
import {getEndDate, getStartDate, sltKnownSummaries} from './myTimesheet';

/** A shift of the user that has a shift record. */
export interface MyShift {
  /** The shift slot's. */
  id: string;
  shiftRecordId: string;
  sectionId?: string;
  timeEnd?: string;
  acknowledged: boolean;
}
/** One dated row. A shift with a pending request is listed as that request. */
export type MyTimesheetItem = {actualStartTime: Moment} & (
  | {itemType: 'SHIFT_TYPE'; item: MyShift}
  | {itemType: 'WORKMOREREQUEST_TYPE'; item: WorkMoreRequest}
  | {itemType: 'EDIT_ATTENDANCE_REQUEST_TYPE'; item: EditAttendanceRequest}
  | {itemType: 'DAYOFF_TYPE'; item: DayOff}
);

/** The hours of the signed-in user on the days on show, as far as they are known. */
export const getUserTimesheetSummary = (state: RootState) => sltKnownSummaries(state)?.[sltCurrUserId(state) ?? ''];

const sltOwnShiftSlots = createSelector([getShiftSlotsList, sltCurrUserId, sltCurrOrgId], (list, userId, orgId) =>
  Object.values(list).filter(slot => slot.userId === userId && slot.organisationId === orgId),
);

/** The user's days, the earliest first. A shift belongs to the day on which it starts in the organisation's zone. */
export const getSortedMyTimesheet = createSelector(
  [
    sltOwnShiftSlots,
    sltShifts,
    sltShiftRecordsKeyedByShiftSlotId,
    sltPendingWorkMoreRequests,
    sltPendingEARDictbyShiftRecordId,
    getOwnDayOffs,
    getStartDate,
    getEndDate,
    makeOrgMomenttz,
  ],
  (slots, shifts, records, workMoreRequests, edits, dayOffs, first, last, momenttz) => {
    const workMore = keyBy(Object.values(workMoreRequests), ({shiftRecordId}) => shiftRecordId);
    const isInRange = (dateKey: string) => first <= dateKey && dateKey <= last;
    const work = slots.flatMap(({id, shiftId, sectionId, timeStart, timeEnd}): MyTimesheetItem[] => {
      const [shift, record] = [shifts[shiftId], records[id]];
      if (!shift || !record || !isInRange(getDateKey(momenttz(shift.timeStart)))) return [];
      const actualStartTime = momenttz(timeStart ?? shift.timeStart);
      const [more, edit] = [workMore[record.id], edits[record.id]];
      if (more) return [{actualStartTime, itemType: 'WORKMOREREQUEST_TYPE', item: more}];
      if (edit) return [{actualStartTime, itemType: 'EDIT_ATTENDANCE_REQUEST_TYPE', item: edit}];
      const acknowledged = Boolean(record.acknowledgedAt);
      const item = {id, shiftRecordId: record.id, sectionId, timeEnd, acknowledged};
      return [{actualStartTime, itemType: 'SHIFT_TYPE', item}];
    });
    const leave = dayOffs
      .filter(({date}) => isInRange(date))
      .map((item): MyTimesheetItem => ({actualStartTime: momenttz(item.date), itemType: 'DAYOFF_TYPE', item}));
    return [...work, ...leave].sort(by(({actualStartTime}) => actualStartTime.valueOf()));
  },
);
