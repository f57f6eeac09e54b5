import {makeMomentTzConstructor} from '@/core/dates';
import type {DayOffBalance} from '@/model/leaveBalance';
import type {DayOffType} from '@/model/leaveType';
import {getLeaveTypeItems} from './leaveTypeItems';

const momenttz = makeMomentTzConstructor('Asia/Singapore');
const annual: DayOffType = {
  id: 'annual',
  name: 'Annual',
  shortForm: 'AL',
  entitlementPeriod: 'ANNUAL',
  entitlement: [{startRange: 0, days: 14}],
  rolloverExpiry: 3,
};

interface Case {
  date?: string;
  balance?: DayOffBalance;
  employment?: {joinDate?: string; resignDate?: string};
  isByPeriod?: boolean;
}

beforeAll(() => {
  jest.useFakeTimers({now: new Date('2025-02-10T04:00:00Z')});
});
afterAll(() => jest.useRealTimers());

const carried = {rolloverBalance: 2, entitlementBalance: 5};

test.each<[string, string, boolean, Case]>([
  ['while carried days last', 'Annual (7 days left, 2 days expiring on 31 Mar 2025)', false, {}],
  ['after carried days have expired', 'Annual (5 days left)', false, {date: '2025-04-01'}],
  ['when no day is left', 'Annual (0 days left)', true, {balance: {entitlementBalance: 0}}],
  ['in the next year', 'Annual (next period limit: 14 days)', false, {date: '2026-03-04'}],
  ['in the year after', 'Annual', true, {date: '2027-03-04'}],
  ['without a limit', 'Annual (∞ days left)', false, {isByPeriod: true, balance: {}}],
  ['before the first day at work', 'Annual (N/A)', true, {isByPeriod: true, employment: {joinDate: '2025-04-01'}}],
  ['after the last day at work', 'Annual (N/A)', true, {isByPeriod: true, employment: {resignDate: '2025-03-01'}}],
])('a leave type %s: %s', (_case, label, isDisabled, {date = '2025-03-04', balance = carried, ...others}) => {
  const {employment = {}, isByPeriod = false} = others;
  const range = {employment, start: momenttz(date), end: momenttz(date).endOf('day'), momenttz};
  const settings = {isByPeriod, isNegativeBalanceRefused: true, isAssigning: true};
  const item = getLeaveTypeItems({annual}, {annual: balance}, range, settings).annual;
  expect([item?.label, Boolean(item?.disabled)]).toEqual([label, isDisabled]);
});
