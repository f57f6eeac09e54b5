import {makeMomentTzConstructor} from '@/core/dates';
import {getTimecardHistory} from './getTimecardHistory';
import type {HistoryRow, HistorySource} from './historyRow';

const names: Readonly<Record<string, string>> = {siti: 'Siti', mei: 'Mei Ling'};
const at = (time: string) => `2024-03-05T${time}:00.000Z`;

const nothing: HistorySource = {
  slot: {id: 's1', userId: 'siti'},
  record: {},
  clockRecords: [],
  breakRecords: [],
  workMoreRequests: [],
  editAttendanceRequests: [],
  deleteAudits: [],
  auditTrails: [],
  tagAuditTrails: [],
  isAutoApprove: false,
  allowedBreak: 45,
  nameOf: id => names[id ?? ''] ?? 'Unknown User',
  tagNameOf: () => 'Training',
  momenttz: makeMomentTzConstructor('UTC'),
};

/** The text of a row, with warnings in brackets. */
const read = ({text, values, looks, rounded}: HistoryRow) =>
  text
    .replace(/<(\d+)>(.*?)<\/\1>/g, (_match, part: string, inner: string) =>
      looks[Number(part)] === 'warning' ? `[${inner}]` : inner,
    )
    .replace(/{{(\w+)}}/g, (_match, name: string) => String(values[name])) + (rounded ? ` Rounded to ${rounded}` : '');
const historyOf = (changes: Partial<HistorySource>) => getTimecardHistory({...nothing, ...changes}).map(read);

test('a shift that went on after its first clock-out, and was corrected', () => {
  const clocked = {createdBy: 'siti', shiftSlotId: 's1'};
  const history = historyOf({
    record: {clockInId: 'in', clockOutId: 'corrected'},
    roundedTimeIn: '09:00',
    clockRecords: [
      {...clocked, id: 'in', recordType: 'CLOCK_IN', time: at('09:02'), createdAt: at('09:02'), clockRequestId: 'r1'},
      {...clocked, id: 'later', recordType: 'CLOCK_OUT', time: at('18:00'), createdAt: at('18:00')},
      {...clocked, id: 'first', recordType: 'CLOCK_OUT', time: at('17:00'), createdAt: at('17:00')},
      // the accepted request below stands for this one
      {
        ...clocked,
        id: 'more',
        recordType: 'CLOCK_OUT',
        time: at('19:00'),
        createdAt: at('19:00'),
        workMoreRequestId: 'w1',
      },
      {
        id: 'corrected',
        createdBy: 'mei',
        recordType: 'CLOCK_OUT_OVERRIDE',
        time: null,
        createdAt: at('20:00'),
      },
    ],
    workMoreRequests: [
      {
        id: 'w1',
        shiftRecordId: 'record',
        status: 'APPROVED',
        userId: 'siti',
        time: at('19:00'),
        createdAt: at('19:01'),
        approverId: 'mei',
        approvedAt: at('19:30'),
      },
    ],
  });
  expect(history).toEqual([
    'Mei Ling reset the clock out.',
    'Mei Ling accepted work more request to clock out at 19:00.',
    'Siti submitted work more request to clock out at [19:00].',
    'Siti worked more to clock out at 18:00.',
    'Siti clocked out at 17:00.',
    'Siti unscheduled clocked in at 09:02. Rounded to 09:00',
  ]);
});

test('a decided request for other times has a line for the request and one for the decision', () => {
  const wish = {id: 'e1', shiftRecordId: 'record', userId: 'siti', clockInTime: at('08:00'), createdAt: at('18:00')};
  const history = historyOf({
    editAttendanceRequests: [{...wish, status: 'REJECTED', rejectedBy: 'gone', rejectedAt: at('19:00')}],
  });
  expect(history).toEqual([
    'Unknown User rejected Edit Attendance Request to clock in at 08:00.',
    'Siti submitted Edit Attendance Request to clock in at [08:00].',
  ]);
});

test.each([
  ['12:45', 'Siti took a 45m break from 12:00 to 12:45 .'],
  ['12:46', 'Siti took a [46m] break from 12:00 to [12:46] .'],
])('a break until %s, of 45 minutes allowed', (until, expected) => {
  const slot = {...nothing.slot, breakTimeStart: at('12:00'), breakTimeEnd: at('12:45')};
  const taken = {id: 'b1', timeStart: at('12:00'), timeEnd: at(until), createdAt: at('12:00')};
  expect(historyOf({slot, breakRecords: [taken]})).toEqual([expected]);
});

test('a change of several fields has a line for each, even for a break of 0 minutes', () => {
  const change = {id: 'a1', auditableId: 's1', auditableType: 'ShiftSlot', changedBy: 'mei', createdAt: at('08:00')};
  const history = historyOf({
    auditTrails: [
      {
        ...change,
        auditableType: 'ShiftSlot',
        beforeChange: {timeStart: at('09:00'), breakOverride: 30},
        afterChange: {timeStart: at('10:00'), breakOverride: 0},
      },
    ],
  });
  expect([...history].sort()).toEqual([
    'Mei Ling edited scheduled start time from 09:00 to 10:00',
    'Mei Ling edited scheduled unpaid break to 0m',
  ]);
});
