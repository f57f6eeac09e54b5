import type {Moment} from 'moment';
import {timeDisplay, timeDurationDisplay} from '@/core/dates';
import {by} from '@/core/values';
import {CLOCK_RECORD_TYPES, type ClockRecordType} from '@/model/clockRecord';
import type {HistoryRow, HistorySource} from './historyRow';

const {CLOCK_IN, CLOCK_OUT, CLOCK_OUT_AUTO, CLOCK_OUT_FOR_WMA, CLOCK_IN_OVERRIDE} = CLOCK_RECORD_TYPES;

/** The texts of clock events: the first for a shift, the second for an unscheduled clock-in. */
const clockTexts = {
  in: ['{{name}} <0>clocked in</0> at <1>{{time}}</1>.', '{{name}} <0>unscheduled clocked in</0> at <1>{{time}}</1>.'],
  out: [
    '{{name}} <0>clocked out</0> at <1>{{time}}</1>.',
    '{{name}} <0>unscheduled clocked out</0> at <1>{{time}}</1>.',
  ],
  more: [
    '{{name}} <0>worked more to clock out</0> at <1>{{time}}</1>.',
    '{{name}} <0>unscheduled worked more to clock out</0> at <1>{{time}}</1>.',
  ],
} as const;
/** The texts of a manager's corrections: the first for a time that was set, the second for one that was removed. */
const overrideTexts: Partial<Record<ClockRecordType, readonly [string, string]>> = {
  CLOCK_IN_OVERRIDE: ['{{name}} <0>overrode clock in</0> to <1>{{time}}</1>.', '{{name}} <0>reset the clock in</0>.'],
  CLOCK_OUT_OVERRIDE: [
    '{{name}} <0>overrode clock out</0> to <1>{{time}}</1>.',
    '{{name}} <0>reset the clock out</0>.',
  ],
};

export const clockRows = (timecard: HistorySource): readonly HistoryRow[] => {
  const {record, clockRecords, isAutoApprove, roundedTimeIn, roundedTimeOut, nameOf, momenttz} = timecard;
  // the row of the accepted request already tells of this clock-out
  const told = clockRecords.filter(({recordType, workMoreRequestId}) => recordType !== CLOCK_OUT || !workMoreRequestId);
  const [firstClockOut] = told.filter(({recordType}) => recordType === CLOCK_OUT).sort(by(({createdAt}) => createdAt));

  return told.map((clocked): HistoryRow => {
    const {id, recordType, time, createdAt: at, createdBy: userId = '', clockRequestId} = clocked;
    const shown = time ? timeDisplay(momenttz(time)) : '';
    if (recordType === CLOCK_OUT_AUTO || recordType === CLOCK_OUT_FOR_WMA) {
      const isAuto = recordType === CLOCK_OUT_AUTO;
      const text = isAuto
        ? '<0>Auto clocked out</0> at <4>{{friendlyTimeValue}}</4> '
        : '<0>Clock out</0> recorded at <2>{{friendlyTimeValue}}</2> for <4>Work More Request</4>';
      const looks: HistoryRow['looks'] = isAuto ? {0: 'action', 4: 'time'} : {0: 'action', 2: 'time', 4: 'action'};
      return {id, at, userId, text, values: {friendlyTimeValue: shown}, looks};
    }
    const verb = recordType === CLOCK_IN ? 'in' : clocked === firstClockOut ? 'out' : 'more';
    const isUnscheduled = Boolean(clockRequestId) && !isAutoApprove;
    const override = overrideTexts[recordType];
    const isIn = recordType === CLOCK_IN || recordType === CLOCK_IN_OVERRIDE;
    const isCurrent = id === (isIn ? record.clockInId : record.clockOutId);
    return {
      id,
      at,
      userId,
      text: override ? override[time ? 0 : 1] : clockTexts[verb][isUnscheduled ? 1 : 0],
      values: {name: nameOf(userId), time: shown},
      looks: {0: 'action', 1: override ? 'changed' : 'time'},
      rounded: isCurrent ? (isIn ? roundedTimeIn : roundedTimeOut) : undefined,
    };
  });
};

export const breakRows = ({breakRecords, slot, record, allowedBreak, nameOf, momenttz}: HistorySource) =>
  breakRecords.map(({id, timeStart, timeEnd, createdAt: at}): HistoryRow => {
    const userId = slot.userId ?? '';
    const start = momenttz(timeStart);
    const values = {friendlyUserName: nameOf(userId), friendlyStartTimeValue: timeDisplay(start)};
    if (!timeEnd) {
      const text = '{{friendlyUserName}} took a <4>break</4> from <8>{{friendlyStartTimeValue}}</8> to now';
      return {id, at, userId, text, values, looks: {4: 'action', 8: 'time'}};
    }
    const end = momenttz(timeEnd);
    const taken = breakRecords.length === 1 ? end.diff(start, 'minutes') : (record.clockedBreakDuration ?? 0);
    const isOver = taken > allowedBreak;
    const {breakTimeStart: from, breakTimeEnd: until} = slot;
    const isOutside = (time: Moment, bounds: '[)' | '(]') =>
      isOver && from && until && !time.isBetween(momenttz(from), momenttz(until), 'minute', bounds);
    return {
      id,
      at,
      userId,
      text: '{{friendlyUserName}} took a <3>{{timeDiffString}}</3> break from <7>{{friendlyStartTimeValue}}</7> to <11>{{friendlyEndTimeValue}}</11> .',
      values: {
        ...values,
        timeDiffString: timeDurationDisplay(start, end) || '0m',
        friendlyEndTimeValue: timeDisplay(end),
      },
      looks: {
        3: isOver ? 'warning' : 'time',
        7: isOutside(start, '[)') ? 'warning' : 'time',
        11: isOutside(end, '(]') ? 'warning' : 'time',
      },
    };
  });

export const clockRequestRows = ({clockRequest, nameOf}: HistorySource): readonly HistoryRow[] => {
  const {id = '', approvedAt, approverId} = clockRequest ?? {};
  if (!approvedAt) return [];
  const text = '{{approver}} <0>accepted unscheduled clock in request</0>.';
  return [
    {id, at: approvedAt, userId: approverId ?? '', text, values: {approver: nameOf(approverId)}, looks: {0: 'action'}},
  ];
};
