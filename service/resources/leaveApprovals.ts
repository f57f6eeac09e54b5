/*
 * Decides on leave in one or two stages. The applicant's terms name an approval group for each
 * stage, mayApprove holds the caller against such a group, and findDecidable tells whether the
 * decision is the last one needed. An approval that is not the last just moves the application to
 * stage 2. The last one settles the shifts, marks the application and writes the leave days from
 * which balances are counted, while a rejection removes those days.
 */
import type {DayOff, DayOffApplication} from '../../src/model/leave';
import type {DayOffApproval} from '../../src/store/leave/applicationsApi';
import {add, where} from '../demo/table';
import {findRow, isManager, Refusal, type Call, type Resource} from '../resource';
import {settleShifts} from './dayOffs';

/**
 * The part of a call that the approval checks read.
 */
type Caller = Pick<Call, 'demo' | 'organisationId' | 'userId' | 'accessLevel'>;
type Stage = 1 | 2;

/**
 * Reads the terms of the applicant, not of the caller, under a key such as "org1-u6". The result
 * is undefined if there are no terms or the stage has no group.
 */
const groupOf = ({demo, organisationId}: Caller, {userId}: DayOffApplication, stage: Stage) => {
  const terms = demo.orgUsers.get(`${organisationId}-${userId}`);
  return stage === 1 ? terms?.firstDayOffApprovalGroup : terms?.secondDayOffApprovalGroup;
};

/** Whether the caller may give one of the approvals that an application needs. */
const mayApprove = (caller: Caller, application: DayOffApplication, stage: Stage) => {
  const group = groupOf(caller, application, stage);
  const {demo, userId, accessLevel} = caller;
  // Being a manager is not enough: the access level in upper case must also occur in the group's
  // name, so "owner" fits a group whose name contains OWNER. Without a group nobody may approve
  // that stage.
  if (!isManager(caller) || !group?.includes(accessLevel.toUpperCase())) return false;
  const sectionsOf = (id: string) => where(demo.sectionUsers, {userId: id}).map(({sectionId}) => sectionId);
  const own = sectionsOf(userId);
  // Groups that start with SECTION also require a section shared with the applicant; the others
  // reach across the organisation.
  return !group.startsWith('SECTION') || sectionsOf(application.userId).some(id => own.includes(id));
};
/**
 * An application without a stage counts as being at the first.
 */
export const isNextApprover = (caller: Caller, application: DayOffApplication) =>
  mayApprove(caller, application, application.currentApprovalStage ?? 1);

/**
 * Tries both stages whatever the current one is, so an approver of the second stage can decide
 * without waiting for the first. The decision is the last if the caller may give the second
 * approval or no second group exists.
 */
const findDecidable = (call: Call) => {
  const application = findRow(call, call.demo.leaveApplications);
  const stages = ([1, 2] as const).filter(stage => mayApprove(call, application, stage));
  if (!stages.length) throw new Refusal(403, 'You cannot decide on this leave');
  return {application, isLast: stages.includes(2) || !groupOf(call, application, 2)};
};
/**
 * The share of a working day that each kind of day takes, used for both balances and hours.
 */
export const DAY_UNITS = {FULLDAY: 1, HALFDAY: 0.5, HALFDAYPM: 0.5, REMOVE: 0};

/** Decisions on the leave that staff apply for. */
export const leaveApprovals: Resource = {
  'POST /day-off-applications/:id/approve': ((call: Call<DayOffApproval>) => {
    const {demo, organisationId, userId: approverId, body} = call;
    const {application, isLast} = findDecidable(call as unknown as Call);
    const {hoursPerDay = 0, approvingReason, dayTypeBreakdowns} = body;
    const {id: applicationId, userId, typeId} = application;
    const now = demo.time().toISOString();
    // The status is left as it is here, and no leave days are written, because a second approval
    // is still to come.
    if (!isLast) {
      const first = {firstApproverId: approverId, firstApprovedAt: now, currentApprovalStage: 2} as const;
      Object.assign(application, {hoursPerDay, approvingReason, dayTypeBreakdowns}, first);
      return {dayOffApplication: {...application, DayOffs: []}};
    }
    // Days marked REMOVE neither touch shifts nor become leave days.
    const days = dayTypeBreakdowns.filter(({dayType}) => dayType !== 'REMOVE');
    const dates = days.map(({date}) => date);
    // who is away already has been taken off the shifts, or keeps them
    const unassigned = application.status === 'PENDING' ? settleShifts(call, userId, dates, body) : {};
    // The last approval is noted under the second stage wherever a second group exists, even if
    // nobody gave the first.
    const approval = groupOf(call, application, 2)
      ? {secondApproverId: approverId, secondApprovedAt: now}
      : {firstApproverId: approverId, firstApprovedAt: now};
    // Must come after the shifts are settled, since that step depends on the status still being
    // PENDING.
    Object.assign(application, {hoursPerDay, approvingReason, dayTypeBreakdowns, status: 'APPROVED'}, approval);
    // Approving again replaces the earlier days; if they stayed, they would be counted twice in
    // the balance.
    where(demo.leaveDays, {applicationId}).forEach(({id}) => demo.leaveDays.delete(id));
    // With 8 hours a day, a half day is stored as 4 hours.
    const DayOffs = days.map(day =>
      add<DayOff & {organisationId: string}>(demo.leaveDays, {
        ...day,
        organisationId,
        userId,
        typeId,
        applicationId,
        hours: hoursPerDay * DAY_UNITS[day.dayType],
      }),
    );
    return {dayOffApplication: {...application, DayOffs}, ...unassigned};
  }) as Resource[string],
  'POST /day-off-applications/:id/reject': call => {
    const {demo, userId: rejectedBy, body} = call;
    const {application} = findDecidable(call);
    const {rejectingReason} = body as {rejectingReason?: string};
    Object.assign(application, {
      status: 'REJECTED',
      rejectingReason,
      rejectedBy,
      rejectedAt: demo.time().toISOString(),
    });
    // Leave that was approved before gives its days back to the balance.
    where(demo.leaveDays, {applicationId: application.id}).forEach(({id}) => demo.leaveDays.delete(id));
    return {dayOffApplication: {...application, DayOffs: []}};
  },
};
