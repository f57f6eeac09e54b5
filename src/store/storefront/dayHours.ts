import {createSelector} from 'reselect';
import {getDurationHoursWithRounding, getTimeDiffInHours} from '@/core/dates';
import type {OrganisationDetail} from '@/model/organisation';
import {ShiftRecordStatus} from '@/model/shiftRecord';
import {sltOrgDetail} from '@/store/profile/organisationDetailSelectors';
import {getSchedBreakHrs} from '@/store/schedule/shifts/scheduledBreaks';
import {getActualBreakHrs} from '@/store/timesheet/timecard/breaks';
import {hasClocked, sltAssignedSlots, sltSelectableStorefrontShifts, type FilledSlot} from './daySelectors';

/** The paid hours that the day's staff are planned for. */
export const sltTotalHoursScheduled = createSelector([sltSelectableStorefrontShifts], shifts =>
  shifts
    .flatMap(({breakTime, ShiftSlots}) =>
      ShiftSlots.filter(({userId}) => userId).map(
        ({timeStart, timeEnd, breakOverride}) =>
          getTimeDiffInHours(timeStart, timeEnd) - getSchedBreakHrs({breakOverride}, {breakTime}),
      ),
    )
    .reduce((total, hours) => total + hours, 0),
);

/** The paid hours of somebody who has clocked out. */
const getActualPaidDurationOfShiftSlot = (
  {ShiftRecord: record, ClockRecords, timeStart, timeEnd}: FilledSlot,
  {enableRounding, earlyClockInLimit, lateClockOutLimit}: OrganisationDetail,
) => {
  if (!record?.clockInId || !record.clockOutId) return 0;
  const [clockIn, clockOut] = [record.clockInId, record.clockOutId].map(
    recordId => ClockRecords.find(({id}) => id === recordId)?.time,
  );
  const worked = enableRounding
    ? getDurationHoursWithRounding(clockIn, clockOut, earlyClockInLimit, lateClockOutLimit, timeStart, timeEnd)
    : getTimeDiffInHours(clockIn, clockOut);
  return Math.max(worked - getActualBreakHrs(record), 0);
};
export const sltTotalHoursActual = createSelector([sltAssignedSlots, sltOrgDetail], (slots, detail) =>
  slots.filter(hasClocked).reduce((hours, slot) => hours + getActualPaidDurationOfShiftSlot(slot, detail), 0),
);

const {LATE, LATE_AND_ECO, ABSENT} = ShiftRecordStatus;
/** Who came late stays so, also after leaving early. */
export const sltStatusTags = createSelector([sltAssignedSlots], slots => {
  const statuses = slots.map(({ShiftRecord}) => ShiftRecord?.status);
  return {
    numLate: statuses.filter(status => status === LATE || status === LATE_AND_ECO).length,
    numAbsent: statuses.filter(status => status === ABSENT).length,
  };
});
