import type {ChangedDayOffApplication, NewDayOffApplication} from '../../src/leave/endpoints/applications';
import type {DayOffApplication} from '../../src/leave/state/applications';
import type {DayTypeBreakdown} from '../../src/leave/state/dayTypes';
import {leaveTypes} from '../demo/leave';
import {add, where} from '../demo/table';
import {findOwn, isManager, Refusal, type Call, type Resource} from '../resource';

type Sent = Partial<NewDayOffApplication> & Partial<ChangedDayOffApplication>;

const units = {FULLDAY: 1, HALFDAY: 0.5, HALFDAYPM: 0.5, REMOVE: 0};
const countDays = (days: readonly DayTypeBreakdown[]) => days.reduce((total, {dayType}) => total + units[dayType], 0);

/** Whose records a call asks for: managers see everybody's. */
const personOf = ({userId, query}: Call) => query.userId || userId;
const demandOwn = (call: Call, userId: string) => {
  if (userId !== call.userId && !isManager(call)) throw new Refusal(403, 'Only managers can see this');
  return userId;
};

const refuseClash = ({demo, userId}: Call, {startDate = '', endDate = ''}: Sent, id?: string) => {
  const clash = where(demo.leaveApplications, {userId}).some(
    other => other.id !== id && other.status !== 'REJECTED' && other.startDate <= endDate && other.endDate >= startDate,
  );
  if (clash) throw new Refusal(409, 'You already have leave on these days.');
};

const fieldsOf = ({
  startDate,
  endDate,
  typeId,
  reason,
  dayTypeBreakdowns,
  dayOffAdjustmentBalanceId,
  attachment,
}: Sent) =>
  ({
    startDate,
    endDate,
    typeId,
    reason,
    dayTypeBreakdowns,
    dayOffAdjustmentBalanceId: dayOffAdjustmentBalanceId ?? null,
    attachmentLink: attachment ?? null,
  }) as DayOffApplication;

/** What the staff have left after the leave that was accepted this year. */
const summary = (call: Call) => {
  const userId = demandOwn(call, call.parameters.userId ?? '');
  const {demo, organisationId, query} = call;
  const taken = where(demo.leaveApplications, {userId, status: 'APPROVED'});
  return Object.fromEntries(
    leaveTypes.map(({id, entitlement, entitlementPeriod}) => {
      if (entitlementPeriod === 'ADJUSTMENTS_ONLY') return [id, where(demo.leaveGrants, {userId, organisationId})];
      if (!entitlement) return [id, {rolloverBalance: null, entitlementBalance: null}];
      const used = taken
        .filter(({typeId, startDate}) => typeId === id && startDate.slice(0, 4) === (query.date ?? '').slice(0, 4))
        .reduce((total, {dayTypeBreakdowns}) => total + countDays(dayTypeBreakdowns), 0);
      return [id, {rolloverBalance: 0, entitlementBalance: (entitlement[0]?.days ?? 0) - used}];
    }),
  );
};

/** Leave that the staff apply for, and what they have left of it. */
export const leave: Resource = {
  'GET /day-off-types': () => leaveTypes,
  'GET /day-off-balances/summary/:userId': summary,
  'GET /day-off-balances/lps-summary/:userId': summary,
  'GET /day-off-balance-audit': call => ({
    dayOffBalanceAuditItems: where(call.demo.leaveAudit, {
      organisationId: call.organisationId,
      userId: demandOwn(call, personOf(call)),
    }),
    leavePeriodSummaryAuditItems: [],
  }),
  'GET /day-off-applications': call => {
    const {organisationId, query} = call;
    const {pending, start = '', end = '9999'} = query;
    // managers ask for everybody's in a range, or for what they are to decide on
    const isOfAll = isManager(call) && !query.userId && (query.start || query.isCurrentApprover);
    const person = isOfAll ? {} : {userId: demandOwn(call, personOf(call))};
    return where(call.demo.leaveApplications, {organisationId, ...person}).filter(({status, startDate, endDate}) =>
      pending === 'true' ? status === 'PENDING' : startDate <= end && endDate >= start,
    );
  },
  'POST /day-off-applications': (call: Call<Sent>) => {
    refuseClash(call as unknown as Call, call.body);
    return add(call.demo.leaveApplications, {
      ...fieldsOf(call.body),
      hoursPerDay: call.body.hoursPerDay,
      userId: call.userId,
      organisationId: call.organisationId,
      status: 'PENDING',
      currentApprovalStage: 1,
      createdAt: call.demo.time().toISOString(),
    });
  },
  'PATCH /day-off-applications/:id': (call: Call<Sent>) => {
    const application = findOwn(call, call.demo.leaveApplications);
    if (application.status === 'APPROVED') throw new Refusal(400, 'This leave has been accepted already');
    refuseClash(call as unknown as Call, call.body, application.id);
    return Object.assign(application, fieldsOf(call.body), {status: 'PENDING', rejectedBy: null, rejectedAt: null});
  },
  'DELETE /day-off-applications/:id': call => {
    const application = findOwn(call, call.demo.leaveApplications);
    if (application.status !== 'PENDING') throw new Refusal(400, 'Only a pending application can be withdrawn');
    call.demo.leaveApplications.delete(application.id);
    return application.id;
  },
};
