import {timeDisplay} from '@/core/dates';
import {EditAttendanceRequestStatuses, type EditAttendanceRequestStatus} from '@/model/editAttendanceRequest';
import type {HistoryRow, Look, HistorySource} from './historyRow';

/** Returns a row for the making of a request, and one for the decision on it. */
export const workMoreRows = ({workMoreRequests, record, roundedTimeOut, nameOf, momenttz}: HistorySource) =>
  workMoreRequests.flatMap((request): readonly HistoryRow[] => {
    const {id, userId = '', approverId, rejectedBy, clockOutId} = request;
    const values = {timeCardWorkMoreRequestTime: timeDisplay(momenttz(request.time))};
    const looksWith = (look: Look): HistoryRow['looks'] => ({2: 'action', 6: 'action', 10: look});
    const submitted: HistoryRow = {
      id,
      at: request.createdAt,
      userId,
      text: '{{requester}} <2>submitted work more request</2> to <6>clock out</6> at <10>{{timeCardWorkMoreRequestTime}}</10>.',
      values: {...values, requester: nameOf(userId)},
      looks: looksWith('warning'),
      remarks: request.reason,
    };
    const approved: HistoryRow = {
      id: `${id} approved`,
      at: request.approvedAt,
      userId: approverId ?? '',
      text: '{{approver}} <2>accepted work more request</2> to <6>clock out</6> at <10>{{timeCardWorkMoreRequestTime}}</10>.',
      values: {...values, approver: nameOf(approverId)},
      looks: looksWith('time'),
      rounded: clockOutId && clockOutId === record.clockOutId ? roundedTimeOut : undefined,
    };
    const rejected: HistoryRow = {
      id: `${id} rejected`,
      at: request.rejectedAt,
      userId: rejectedBy ?? '',
      text: '{{reject}} <2>rejected work more request</2> to <6>clock out</6> at <10>{{timeCardWorkMoreRequestTime}}</10>.',
      values: {...values, reject: nameOf(rejectedBy)},
      looks: looksWith('warning'),
    };
    return [...(approverId ? [approved] : []), ...(rejectedBy ? [rejected] : []), submitted];
  });

/** The first text is for a request of the clock-in alone, the second for one of both times. */
const editTexts: Record<EditAttendanceRequestStatus, readonly [string, string]> = {
  PENDING: [
    '{{name}} <0>submitted Edit Attendance Request</0> to clock in at <1>{{start}}</1>.',
    '{{name}} <0>submitted Edit Attendance Request</0> to clock in at <1>{{start}}</1> and clock out at <2>{{end}}</2>.',
  ],
  APPROVED: [
    '{{name}} <0>approved Edit Attendance Request</0> to clock in at <1>{{start}}</1>.',
    '{{name}} <0>approved Edit Attendance Request</0> to clock in at <1>{{start}}</1> and clock out at <2>{{end}}</2>.',
  ],
  REJECTED: [
    '{{name}} <0>rejected Edit Attendance Request</0> to clock in at <1>{{start}}</1>.',
    '{{name}} <0>rejected Edit Attendance Request</0> to clock in at <1>{{start}}</1> and clock out at <2>{{end}}</2>.',
  ],
};
const {PENDING, APPROVED} = EditAttendanceRequestStatuses;

export const editRows = ({editAttendanceRequests, nameOf, momenttz}: HistorySource) =>
  editAttendanceRequests.flatMap((request): readonly HistoryRow[] => {
    const {id, userId, status, clockInTime, clockOutTime} = request;
    const step = (told: EditAttendanceRequestStatus, by: string, at?: string | null): HistoryRow => {
      const look = told === PENDING ? 'warning' : 'time';
      return {
        id: `${id} ${told}`,
        at,
        userId: by,
        text: editTexts[told][clockOutTime ? 1 : 0],
        values: {
          name: nameOf(by),
          start: timeDisplay(momenttz(clockInTime)),
          end: clockOutTime ? timeDisplay(momenttz(clockOutTime)) : '',
        },
        looks: {0: 'action', 1: look, 2: look},
        remarks: told === PENDING ? request.remarks : undefined,
      };
    };
    const submitted = step(PENDING, userId, request.createdAt);
    if (status === PENDING) return [submitted];
    const [decidedBy, decidedAt] =
      status === APPROVED ? [request.approvedBy, request.approvedAt] : [request.rejectedBy, request.rejectedAt];
    return [step(status, decidedBy ?? '', decidedAt), submitted];
  });
