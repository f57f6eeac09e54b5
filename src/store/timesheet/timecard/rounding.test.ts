import type {WorkHours} from '@/model/workHours';
import {showOrgDetails} from '@/store/profile/actions';
import {openApp} from '@/testing/openApp';
import {fetchWorkHour} from '../actions';
import {sltRoundingBreakdown} from './rounding';

type Inputs = NonNullable<WorkHours['calculationInputs']>;

/** A shift in Singapore from 09:00, with the clock-in and break of each case. */
const explain = (timeIn: string, inputs: Inputs, breaktimeHours = 0) => {
  const {dispatch, getState} = openApp();
  const detail = {id: 'kopi', timezone: 'Asia/Singapore', shouldShowRoundedTimesheetTime: true};
  dispatch(showOrgDetails.success(detail as Parameters<typeof showOrgDetails.success>[0]));
  const workHour: WorkHours = {
    id: 'w',
    workableId: 'record',
    roundedClockInClockOutTimes: {timeIn: `2024-03-04T${timeIn}Z`},
    actualHours: {breaktimeHours},
    calculationInputs: {scheduledStartTime: '2024-03-04T01:00:00Z', ...inputs},
  };
  dispatch(fetchWorkHour.success({Workhours: {w: workHour}}));
  return sltRoundingBreakdown(getState(), {shiftRecordId: 'record'}).map(row => Object.values(row).join(', '));
};

const at = (time: string) => `2024-03-04T${time}Z`;
const snapping = {enableRounding: true, earlyClockInLimit: 5, lateClockInLimit: 5};
const down = {generalEarlyClockInRounding: {roundingType: 'EARLIER', value: 5}} as const;
const up = {generalLateClockInRounding: {roundingType: 'LATER', value: 15}} as const;

test.each<[string, string, Inputs, string[]]>([
  ['as planned', '01:00:00', {actualStartTime: at('01:00:00'), ...down}, []],
  [
    'at the limit',
    '01:00:00',
    {actualStartTime: at('00:55:00'), ...snapping, ...down},
    ['Time In, 08:55, 09:00, Round to scheduled Time In'],
  ],
  ['a second beyond it', '01:00:00', {actualStartTime: at('00:54:59'), ...snapping}, []],
  ['early', '00:50:00', {actualStartTime: at('00:53:00'), ...down, ...up}, ['Time In, 08:53, 08:50, Round down 5 min']],
  ['late', '01:15:00', {actualStartTime: at('01:07:00'), ...down, ...up}, ['Time In, 09:07, 09:15, Round up 15 min']],
])('a clock-in %s is explained by what rounded it', (_name, timeIn, inputs, rows) => {
  expect(explain(timeIn, inputs)).toEqual(rows);
});

test.each<[Inputs, string[]]>([
  [{actualBreakDuration: 0.75, breakOverrideDuration: 0.5, enableBreakRounding: true}, []],
  [{actualBreakDuration: 0.6, enableBreakRounding: true}, ['Break, 36 min, 30 min, Rounded to Total Break']],
  [
    {actualBreakDuration: 31 / 60, breakRounding: {roundingType: 'CLOSER', value: 15}},
    ['Break, 31 min, 30 min, Round to nearest 15 min'],
  ],
])('a break of %j', (inputs, rows) => {
  expect(explain('01:00:00', {actualStartTime: at('01:00:00'), ...inputs}, 0.5)).toEqual(rows);
});
