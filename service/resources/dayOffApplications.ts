/*
 * Takes leave applications from filing to the final decision. A new one is PENDING at stage 1; an
 * approver then either passes it on to stage 2 or, when no further approval is needed, turns it
 * into rows of leaveDays. Approving and rejecting both start with findDecidable, which settles
 * whether the caller may decide and whether that decision is the last. The days carry the
 * applicationId, by which a later approval replaces them and a rejection removes them.
 */
import type {DayOff, DayOffApplication} from '@/model/leave';
import type {ChangedDayOffApplication, DayOffApproval, NewDayOffApplication} from '@/store/leave/applicationsApi';
import {placeId} from '../demo/staff';
import {add, removeWhere, where, type OfOrganisation} from '../demo/table';
import {demandPending, findOwn, findRow, isManager, Refusal, type Call, type Resource} from '../resource';
import {DAY_UNITS, leaveOwner} from './dayOffBalances';
import {settleShifts} from './dayOffs';

type Sent = Partial<NewDayOffApplication> & Partial<ChangedDayOffApplication>;
type Caller = Pick<Call, 'demo' | 'organisationId' | 'userId' | 'accessLevel'>;
type Stage = 1 | 2;

/**
 * Two periods overlap when each starts no later than the other ends: the 3rd to the 5th clashes
 * with the 5th to the 7th, but not with the 6th to the 7th. Rejected leave does not count, and id
 * leaves out the application that is being changed.
 */
const refuseClash = ({demo, userId}: Caller, {startDate = '', endDate = ''}: Sent, id?: string) => {
  const clash = where(demo.leaveApplications, {userId}).some(
    other => other.id !== id && other.status !== 'REJECTED' && other.startDate <= endDate && other.endDate >= startDate,
  );
  if (clash) throw new Refusal(409, 'You already have leave on these days.');
};

/**
 * Picks the fields by name, so that a status or approver in the body never reaches the row. A
 * change has to send the full set, since a field that is left out overwrites the old value with
 * undefined or null.
 */
const fieldsOf = ({startDate, endDate, typeId, reason, dayTypeBreakdowns, ...sent}: Sent) =>
  ({
    startDate,
    endDate,
    typeId,
    reason,
    dayTypeBreakdowns,
    dayOffAdjustmentBalanceId: sent.dayOffAdjustmentBalanceId ?? null,
    attachmentLink: sent.attachment ?? null,
  }) as DayOffApplication;

/** The group that gives one of the two approvals. Without a second group, the first approval is enough. */
const groupOf = ({demo, organisationId}: Caller, {userId}: DayOffApplication, stage: Stage) => {
  // The groups are set on the applicant's place in the organisation, not on the approver's.
  const terms = demo.orgUsers.get(placeId(organisationId, userId));
  return stage === 1 ? terms?.firstDayOffApprovalGroup : terms?.secondDayOffApprovalGroup;
};
const mayApprove = (caller: Caller, application: DayOffApplication, stage: Stage) => {
  const group = groupOf(caller, application, stage);
  const {demo, userId, accessLevel} = caller;
  // The access level is matched as part of the group's name, so 'manager' would fit
  // 'SECTION_MANAGERS'.
  if (!isManager(caller) || !group?.includes(accessLevel.toUpperCase())) return false;
  const sectionsOf = (id: string) => where(demo.sectionUsers, {userId: id}).map(({sectionId}) => sectionId);
  const own = sectionsOf(userId);
  // A group whose name starts with SECTION also demands that approver and applicant have a section
  // in common.
  return !group.startsWith('SECTION') || sectionsOf(application.userId).some(id => own.includes(id));
};
const findDecidable = (call: Call) => {
  const application = findRow(call, call.demo.leaveApplications);
  const stages = ([1, 2] as const).filter(stage => mayApprove(call, application, stage));
  if (!stages.length) throw new Refusal(403, 'You cannot decide on this leave');
  // Whoever may give the second approval decides finally, even if the first is still open. A
  // caller who fits only the first group is last just when the applicant has no second group.
  return {application, isLast: stages.includes(2) || !groupOf(call, application, 2)};
};

/** The staff apply for leave, and one or two approvers decide. */
export const dayOffApplications: Resource = {
  'GET /day-off-applications': call => {
    const {organisationId, userId, query} = call;
    // The defaults leave the period open at both ends, because dates as text sort between '' and
    // '9999'. With pending set to 'true' the period is ignored.
    const {pending, start = '', end = '9999'} = query;
    const isForAll = isManager(call) && !query.userId;
    const person = isForAll ? {} : {userId: leaveOwner(call, query.userId || userId)};
    return where(call.demo.leaveApplications, {organisationId, ...person})
      .filter(({status, startDate, endDate}) =>
        pending === 'true' ? status === 'PENDING' : startDate <= end && endDate >= start,
      )
      .filter(
        application => !query.isCurrentApprover || mayApprove(call, application, application.currentApprovalStage ?? 1),
      );
  },
  'POST /day-off-applications': (call: Call<Sent>) => {
    // Has to run before add, or the new application would clash with itself.
    refuseClash(call, call.body);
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
    refuseClash(call, call.body, application.id);
    // A rejected application may be changed too. It becomes pending again, and the marks of the
    // rejection are cleared.
    return Object.assign(application, fieldsOf(call.body), {status: 'PENDING', rejectedBy: null, rejectedAt: null});
  },
  'DELETE /day-off-applications/:id': call => {
    const application = findOwn(call, call.demo.leaveApplications);
    const {id} = demandPending(application, 'Only a pending application can be withdrawn');
    call.demo.leaveApplications.delete(id);
    return id;
  },

  'POST /day-off-applications/:id/approve': (call: Call<DayOffApproval>) => {
    const {demo, organisationId, userId: approverId, body} = call;
    const {application, isLast} = findDecidable(call);
    if (application.status === 'REJECTED') throw new Refusal(400, 'This leave has already been declined');
    const {hoursPerDay = 0, approvingReason, dayTypeBreakdowns} = body;
    const {id: applicationId, userId, typeId} = application;
    const now = demo.time().toISOString();
    if (!isLast) {
      // After a first approval the status stays PENDING and no days of leave exist yet, so the
      // reply has an empty DayOffs.
      const first = {firstApproverId: approverId, firstApprovedAt: now, currentApprovalStage: 2} as const;
      Object.assign(application, {hoursPerDay, approvingReason, dayTypeBreakdowns}, first);
      return {dayOffApplication: {...application, DayOffs: []}};
    }
    // The approver's breakdown counts here, not the applicant's. Of three days with one marked
    // REMOVE, two become leave.
    const days = dayTypeBreakdowns.filter(({dayType}) => dayType !== 'REMOVE');
    const dates = days.map(({date}) => date);
    // the shifts on days of leave that was accepted before have been settled already
    const unassigned = application.status === 'PENDING' ? settleShifts(call, userId, dates, body) : {};
    const approval = groupOf(call, application, 2)
      ? {secondApproverId: approverId, secondApprovedAt: now}
      : {firstApproverId: approverId, firstApprovedAt: now};
    // The first write of a final approval. settleShifts may refuse because of clashing shifts, and
    // by then nothing must have changed.
    Object.assign(application, {hoursPerDay, approvingReason, dayTypeBreakdowns, status: 'APPROVED'}, approval);
    // An approved application can be approved again with other days, so the earlier ones go first;
    // otherwise they would be there twice.
    removeWhere(demo.leaveDays, {applicationId});
    // With hoursPerDay 8, a HALFDAY gets 8 × 0.5 = 4 hours.
    const DayOffs = days.map(day =>
      add<OfOrganisation<DayOff>>(demo.leaveDays, {
        ...day,
        organisationId,
        userId,
        typeId,
        applicationId,
        hours: hoursPerDay * DAY_UNITS[day.dayType],
      }),
    );
    return {dayOffApplication: {...application, DayOffs}, ...unassigned};
  },
  'POST /day-off-applications/:id/reject': (call: Call<{rejectingReason?: string}>) => {
    const {demo, userId: rejectedBy, body} = call;
    const {application} = findDecidable(call);
    const {rejectingReason} = body;
    const rejectedAt = demo.time().toISOString();
    Object.assign(application, {status: 'REJECTED', rejectingReason, rejectedBy, rejectedAt});
    // Accepted leave can still be rejected, and then its days have to go as well.
    removeWhere(demo.leaveDays, {applicationId: application.id});
    return {dayOffApplication: {...application, DayOffs: []}};
  },
};
