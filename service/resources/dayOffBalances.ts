import {leaveTypes} from '../demo/leave';
import {where} from '../demo/table';
import {demandManager, type Call, type Resource} from '../resource';

/** The part of a working day that each kind of day off takes. */
export const DAY_UNITS = {FULLDAY: 1, HALFDAY: 0.5, HALFDAYPM: 0.5, REMOVE: 0};

/** Returns the person whose leave is asked for. Managers see everybody's, the others their own. */
export const leaveOwner = (call: Pick<Call, 'userId' | 'accessLevel'>, userId: string) => {
  if (userId !== call.userId) demandManager(call, 'Only managers can see this');
  return userId;
};

/** A person's balance of each leave type in the year of the date that is asked for. */
const summary = (call: Call) => {
  const userId = leaveOwner(call, call.parameters.userId ?? '');
  const {demo, organisationId, query} = call;
  const taken = where(demo.leaveDays, {userId, organisationId});
  return Object.fromEntries(
    leaveTypes.map(({id, entitlement, entitlementPeriod}) => {
      if (entitlementPeriod === 'ADJUSTMENTS_ONLY') return [id, where(demo.leaveGrants, {userId, organisationId})];
      if (!entitlement) return [id, {rolloverBalance: null, entitlementBalance: null}];
      const used = taken
        .filter(({typeId, date}) => typeId === id && date.slice(0, 4) === (query.date ?? '').slice(0, 4))
        .reduce((total, {dayType}) => total + DAY_UNITS[dayType], 0);
      return [id, {rolloverBalance: 0, entitlementBalance: (entitlement[0]?.days ?? 0) - used}];
    }),
  );
};

/** The kinds of leave, and how much of each somebody has left. */
export const dayOffBalances: Resource = {
  'GET /day-off-types': () => leaveTypes,
  'GET /day-off-balances/summary/:userId': summary,
  'GET /day-off-balances/lps-summary/:userId': summary,
  'GET /day-off-balance-audit': call => ({
    dayOffBalanceAuditItems: where(call.demo.leaveAudit, {
      organisationId: call.organisationId,
      userId: leaveOwner(call, call.query.userId || call.userId),
    }),
    leavePeriodSummaryAuditItems: [],
  }),
};
