/*
 * Serves leave types, balances, the audit trail and the applications that staff send, change and
 * withdraw. Applications are the rows written here. Balances are worked out at each read from
 * demo.leaveDays, which are stored on approval, so a pending application does not lower a balance.
 * Reads about a person go through demandOwn, and both storing and changing an application run
 * refuseClash first.
 */
import type {DayOffApplication} from '../../src/model/leave';
import type {ChangedDayOffApplication, NewDayOffApplication} from '../../src/store/leave/applicationsApi';
import {leaveTypes} from '../demo/leave';
import {add, where} from '../demo/table';
import {findOwn, isManager, Refusal, type Call, type Resource} from '../resource';
import {DAY_UNITS, isNextApprover} from './leaveApprovals';

/**
 * The body of a new or a changed application. Every field is optional, so the helpers below supply
 * defaults.
 */
type Sent = Partial<NewDayOffApplication> & Partial<ChangedDayOffApplication>;

/** Whose records a call asks for: managers see everybody's. */
const personOf = ({userId, query}: Call) => query.userId || userId;
/**
 * Hands the id back so that the check can stand inside a filter. Managers may name anyone, others
 * just themselves.
 */
const demandOwn = (call: Call, userId: string) => {
  if (userId !== call.userId && !isManager(call)) throw new Refusal(403, 'Only managers can see this');
  return userId;
};

/**
 * Two ranges clash when each starts no later than the other ends, both ends included: the 10th to
 * 12th clashes with the 12th to 14th, but not with the 13th to 14th. Dates are compared as
 * strings, so they must be written year first with padded numbers. The id leaves out the
 * application being changed, which would otherwise clash with itself.
 */
const refuseClash = ({demo, userId}: Call, {startDate = '', endDate = ''}: Sent, id?: string) => {
  const clash = where(demo.leaveApplications, {userId}).some(
    other => other.id !== id && other.status !== 'REJECTED' && other.startDate <= endDate && other.endDate >= startDate,
  );
  if (clash) throw new Refusal(409, 'You already have leave on these days.');
};

/**
 * Picks what a sender may set, so a status or userId in the body is not copied. A field left out
 * comes back as undefined or null and overwrites the stored one when a change is assigned, so a
 * change has to carry the full set.
 */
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

/** What the staff have left after the leave that they take this year. */
const summary = (call: Call) => {
  const userId = demandOwn(call, call.parameters.userId ?? '');
  const {demo, organisationId, query} = call;
  const taken = where(demo.leaveDays, {userId, organisationId});
  return Object.fromEntries(
    leaveTypes.map(({id, entitlement, entitlementPeriod}) => {
      // These types have no yearly figure to count down from, so their value is a list of grants
      // instead of a balance object.
      if (entitlementPeriod === 'ADJUSTMENTS_ONLY') return [id, where(demo.leaveGrants, {userId, organisationId})];
      if (!entitlement) return [id, {rolloverBalance: null, entitlementBalance: null}];
      // Counts days whose first four characters match the year of the asked date. Two full days
      // and one half day add up to 2.5.
      const used = taken
        .filter(({typeId, date}) => typeId === id && date.slice(0, 4) === (query.date ?? '').slice(0, 4))
        .reduce((total, {dayType}) => total + DAY_UNITS[dayType], 0);
      // With an entitlement of 14 days and 2.5 used, 11.5 are left. Nothing stops the figure at
      // zero, so it can be negative.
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
    // The defaults sort before and after any ordinary date string, so a missing bound leaves that
    // side of the range open.
    const {pending, start = '', end = '9999'} = query;
    // managers see everybody's
    const person = isManager(call) && !query.userId ? {} : {userId: demandOwn(call, personOf(call))};
    // Asking for pending applications ignores the date range; otherwise an application is kept if
    // it overlaps the range at all.
    return where(call.demo.leaveApplications, {organisationId, ...person})
      .filter(({status, startDate, endDate}) =>
        pending === 'true' ? status === 'PENDING' : startDate <= end && endDate >= start,
      )
      .filter(application => !query.isCurrentApprover || isNextApprover(call, application));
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
    // A change sends the application back to be decided, so a rejected one becomes pending again
    // and loses the marks of its rejection.
    return Object.assign(application, fieldsOf(call.body), {status: 'PENDING', rejectedBy: null, rejectedAt: null});
  },
  'DELETE /day-off-applications/:id': call => {
    const application = findOwn(call, call.demo.leaveApplications);
    // Applications that have been approved or rejected stay on record.
    if (application.status !== 'PENDING') throw new Refusal(400, 'Only a pending application can be withdrawn');
    call.demo.leaveApplications.delete(application.id);
    return application.id;
  },
};
