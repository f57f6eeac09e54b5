import {makeMomentTzConstructor} from '@/core/dates';
import type {DayOffAdjustmentBalance} from '@/model/leaveBalance';
import type {DayOffType} from '@/model/leaveType';
import {takeWholeDays} from '@/store/leave/dayTypes';
import {findLeaveRefusal} from './leaveRefusal';

const momenttz = makeMomentTzConstructor('Asia/Singapore');
const annual: DayOffType = {id: 'annual', name: 'Annual Leave', shortForm: 'AL', entitlementPeriod: 'ANNUAL'};
const grant = {id: 'g', availableBalance: 3, usedBalance: 1} as DayOffAdjustmentBalance;

interface Case {
  dates?: [startDate: string, endDate: string];
  type?: Partial<DayOffType>;
  joinDate?: string;
  grant?: DayOffAdjustmentBalance;
  isNew?: boolean;
  isByPeriod?: boolean;
}

beforeAll(() => {
  jest.useFakeTimers({now: new Date('2025-02-10T04:00:00Z')});
});
afterAll(() => jest.useRealTimers());

const refusalOf = ({dates = ['2025-03-04', '2025-03-04'], type, joinDate, ...others}: Case) => {
  const [startDate, endDate] = dates;
  const leave = {
    type: {...annual, ...type},
    start: momenttz(startDate),
    end: momenttz(endDate).endOf('day'),
    days: Object.values(takeWholeDays({startDate, endDate})),
    grant: others.grant,
    isNew: others.isNew ?? true,
  };
  const refusal = findLeaveRefusal(leave, {employment: {joinDate}, isByPeriod: others.isByPeriod ?? false, momenttz});
  return refusal && `${refusal.title} ${refusal.descriptionText}`;
};

const accrued = {leaveAllocationMethod: 'ACCRUED_BY_COMPLETED_MONTH'} as const;

test.each<[string, Case]>([
  ['within the period', {}],
  ['for all days of a grant', {grant, dates: ['2025-03-04', '2025-03-05']}],
  ['that a grant covered when it was first sent', {grant, dates: ['2025-03-04', '2025-03-06'], isNew: false}],
  [
    'in a next period with a balance of its own',
    {dates: ['2026-03-04', '2026-03-04'], type: accrued, isByPeriod: true},
  ],
  ['after probation', {joinDate: '2024-01-15', type: {probationPeriod: 3}}],
])('leave %s can be applied for', (_case, leave) => expect(refusalOf(leave)).toBeUndefined());

test.each<[string, Case, RegExp]>([
  ['for more days than a grant has', {grant, dates: ['2025-03-04', '2025-03-06']}, /Current Leave Balance: 2 days$/],
  ['that is still to be earned', {dates: ['2026-03-04', '2026-03-04'], type: accrued}, /^Unable to proceed/],
  [
    'during probation',
    {joinDate: '2025-01-15', type: {probationPeriod: 3}},
    /^You can apply for Annual Leave \(AL\) from 15 Apr 25 only\..*period of 3 months/,
  ],
  [
    'over the turn of the year',
    {dates: ['2025-12-30', '2026-01-02']},
    /to 30 Dec 2025 - 31 Dec 2025 and 01 Jan 2026 - 02 Jan 2026\.$/,
  ],
  ['too far ahead', {dates: ['2027-03-04', '2027-03-04']}, /until the end of next entitlement period\.$/],
  ['too long ago', {dates: ['2023-03-04', '2023-03-04']}, /from the start of the previous entitlement period\.$/],
  ['before the first day at work', {joinDate: '2025-04-01', isByPeriod: true}, /before your start date begins\.$/],
])('leave %s is refused, with the reason', (_case, leave, reason) => expect(refusalOf(leave)).toMatch(reason));
