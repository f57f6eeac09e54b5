import moment from 'moment-timezone';
import type {HourBreakdown} from '@/model/timesheet';
import type {WorkHours} from '@/model/workHours';
import {detailOf, minutesBetween, recordReply} from './attendanceReplies';
import type {Demo} from './demo';
import type {StoredSlot} from './demo/attendance';

// The hours that count for a shift, as planned and as worked.

type Breakdown = Required<HourBreakdown>;
const breakdown = (minutes = 0, breakMinutes = 0): Breakdown => {
  const worked = Math.max(0, minutes - breakMinutes) / 60;
  const basic = Math.min(worked, 8);
  return {basic, overtime: worked - basic, weekend: 0, event: 0, special: 0, breakTime: breakMinutes / 60};
};

/** Where the organisation wants it, clock times close to the plan count as planned. */
export const workHours = (demo: Demo, slot: StoredSlot) => {
  const {id: workableId, ClockInRecord, ClockOutRecord, ...record} = recordReply(demo, slot);
  const {enableRounding, ...detail} = detailOf(demo, slot.organisationId);
  const {earlyClockInLimit, lateClockInLimit, earlyClockOutLimit, lateClockOutLimit} = detail;
  const round = (planned: string, early: number, late: number, time?: string | null) => {
    const minutesLate = moment(time).diff(planned, 'minutes', true);
    return time && enableRounding && -early <= minutesLate && minutesLate <= late ? planned : time;
  };
  return {
    id: `hours-${workableId}`,
    workableId,
    calculationInputs: {
      enableRounding,
      earlyClockInLimit,
      lateClockInLimit,
      earlyClockOutLimit,
      lateClockOutLimit,
      scheduledStartTime: slot.timeStart,
      scheduledEndTime: slot.timeEnd,
      actualStartTime: ClockInRecord?.time,
      actualEndTime: ClockOutRecord?.time,
      actualBreakDuration: record.clockedBreakDuration / 60,
      breakOverrideDuration: (record.breakDurationOverride ?? 0) / 60,
    },
    roundedClockInClockOutTimes: {
      timeIn: round(slot.timeStart, earlyClockInLimit, lateClockInLimit, ClockInRecord?.time),
      timeOut: round(slot.timeEnd, earlyClockOutLimit, lateClockOutLimit, ClockOutRecord?.time),
    },
    actualHours: {breaktimeHours: record.breakDuration / 60},
  } satisfies WorkHours;
};

export const scheduledHours = (demo: Demo, {shiftId, timeStart, timeEnd}: StoredSlot) => {
  const shift = demo.shifts.get(shiftId);
  // at a flexi outlet nobody plans
  if (shift?.attendanceMethod === 'AUTO_APPROVE') return breakdown();
  return breakdown(minutesBetween(timeStart, timeEnd), shift?.breakTime ?? 0);
};
export const actualHours = (demo: Demo, slot: StoredSlot) => {
  const {roundedClockInClockOutTimes, actualHours: worked} = workHours(demo, slot);
  const {timeIn, timeOut} = roundedClockInClockOutTimes;
  return timeIn && timeOut ? breakdown(minutesBetween(timeIn, timeOut), worked.breaktimeHours * 60) : breakdown();
};

export const summed = (list: Record<string, Breakdown>) => {
  const aggregate = breakdown();
  for (const hours of Object.values(list)) {
    for (const key of Object.keys(hours) as (keyof Breakdown)[]) aggregate[key] += hours[key];
  }
  return {aggregate, list};
};
