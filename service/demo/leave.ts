import type {Moment} from 'moment';
import type {DayOff, DayOffApplication} from '@/model/leave';
import type {DayOffBalanceAuditItem} from '@/model/leaveAudit';
import type {DayOffAdjustmentBalance} from '@/model/leaveBalance';
import type {DayOffType} from '@/model/leaveType';
import {KOPI} from './people';
import {table, type OfMember, type OfOrganisation} from './table';

const yearly = (days: number): Partial<DayOffType> => ({
  entitlementPeriod: 'ANNUAL',
  leaveAllocationMethod: 'UPFRONT',
  rolloverMethod: 'FORFEITED',
  entitlement: [{startRange: 0, days}],
  useStaffDefaultLeaveHour: true,
});
const leaveType = (id: string, name: string, shortForm: string, rules: Partial<DayOffType>) => ({
  id,
  name,
  shortForm,
  archivedAt: null,
  ...rules,
});
export const leaveTypes = [
  leaveType('annual', 'Annual Leave', 'AL', {
    ...yearly(14),
    rolloverMethod: 'CARRIED_FORWARD',
    rolloverLimit: 5,
    rolloverExpiry: 3,
  }),
  leaveType('medical', 'Medical Leave', 'MC', {...yearly(14), isAttachmentRequired: true, probationPeriod: 3}),
  leaveType('unpaid', 'Unpaid Leave', 'UL', {entitlementPeriod: 'NONE', entitlement: null}),
  leaveType('lieu', 'Off in Lieu', 'OIL', {entitlementPeriod: 'ADJUSTMENTS_ONLY', entitlement: null}),
];

/** An application for leave of each kind, the days of leave, and the days in lieu that were granted. */
export const createLeave = (now: Moment) => {
  const day = (days: number) => now.clone().add(days, 'days').format('YYYY-MM-DD');
  const application = (
    id: string,
    from: number,
    to: number,
    others: Partial<DayOffApplication>,
  ): OfOrganisation<DayOffApplication> => {
    const dates = Array.from({length: to - from + 1}, (_, index) => day(from + index));
    return {
      startDate: day(from),
      endDate: day(to),
      id,
      userId: 'u4',
      organisationId: KOPI,
      typeId: 'annual',
      dayTypeBreakdowns: dates.map(date => ({date, dayType: 'FULLDAY'})),
      hoursPerDay: 8,
      reason: null,
      attachmentLink: null,
      status: 'PENDING',
      currentApprovalStage: 1,
      dayOffAdjustmentBalanceId: null,
      createdAt: now.clone().subtract(3, 'days').toISOString(),
      ...others,
    };
  };
  const accepted = application('movers', 1, 1, {
    status: 'APPROVED',
    reason: 'Moving house',
    firstApproverId: 'u2',
    firstApprovedAt: now.clone().subtract(1, 'day').toISOString(),
  });
  return {
    leaveApplications: table([
      accepted,
      application('wedding', 3, 4, {reason: 'My sister’s wedding'}),
      // the applicant is at work at this moment
      application('unwell', 0, 0, {
        userId: 'u5',
        reason: 'I feel unwell and would like to go home at noon',
        dayTypeBreakdowns: [{date: day(0), dayType: 'HALFDAYPM'}],
      }),
      application('hometown', 12, 14, {
        userId: 'u8',
        reason: 'Visiting my parents',
        firstApproverId: 'u2',
        firstApprovedAt: now.clone().subtract(1, 'day').toISOString(),
        approvingReason: 'Daniel covers the kitchen',
        currentApprovalStage: 2,
      }),
      application('trip', 5, 6, {
        status: 'REJECTED',
        rejectedBy: 'u2',
        rejectedAt: now.clone().subtract(2, 'days').toISOString(),
      }),
    ]),
    leaveDays: table<OfOrganisation<DayOff>>([
      {
        id: 'movers-day',
        userId: 'u4',
        organisationId: KOPI,
        date: day(1),
        typeId: 'annual',
        dayType: 'FULLDAY',
        hours: 8,
        applicationId: accepted.id,
      },
      {
        id: 'stocktake-rest',
        userId: 'u5',
        organisationId: KOPI,
        date: day(2),
        typeId: 'unpaid',
        dayType: 'HALFDAY',
        hours: 4,
        reason: 'Rest after the stock take',
        applicationId: null,
      },
    ]),
    leaveGrants: table<OfMember<DayOffAdjustmentBalance>>([
      {
        id: 'national-day',
        organisationId: KOPI,
        userId: 'u4',
        adjustmentGroupId: 'holidays',
        reason: 'Worked on National Day',
        availableBalance: 1,
        usedBalance: 0,
        startAt: now.clone().subtract(1, 'month').toISOString(),
        expireAt: null,
      },
    ]),
    leaveAudit: table<OfOrganisation<DayOffBalanceAuditItem>>([
      {
        id: 'movers-accepted',
        organisationId: KOPI,
        recordType: 'ACCEPT',
        userId: 'u4',
        createdBy: 'u2',
        createdAt: now.clone().subtract(1, 'day').toISOString(),
        dayOffTypeId: 'annual',
        start: day(1),
        end: day(1),
        valueBefore: 14,
        valueAfter: 13,
        DayOff: {dayType: 'FULLDAY'},
      },
    ]),
  };
};
