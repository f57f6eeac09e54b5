import {api} from '../../core/api';
import type {DateKey} from '../../core/dates';
import {normalise} from '../../core/normalise';
import {shiftRecordSchema, timesheetShowSchema, workMoreRequestSchema} from '../../store/schemas';
import type {HourBreakdown, TimesheetTags} from '../state/hours';

/** First and last day, both included. */
export interface DayRange {
  from: DateKey;
  to: DateKey;
}
interface Hours {
  aggregate: HourBreakdown;
  /** By shift slot. */
  list: Readonly<Record<string, HourBreakdown>>;
}
interface UserTimesheetReply {
  Timesheets: {actual: Hours; scheduled: Hours};
  tags?: TimesheetTags;
  leaveCount?: unknown;
  offInLieuCount?: unknown;
}

export const timesheets = {
  getUserTimesheetData: async ({from, to}: DayRange, userId: string) => {
    const {data} = await api.get<UserTimesheetReply>(`/v2/timesheets/${userId}`, {params: {from, to}});
    const {Timesheets, tags, leaveCount, offInLieuCount} = data;
    return {timesheet: Timesheets, tags, leaveCount, offInLieuCount, entities: normalise(data, timesheetShowSchema)};
  },
};

export const shiftRecords = {
  // a record that is acknowledged stays so
  acknowledgeShifts: async (ids: readonly string[]) =>
    normalise((await api.post('/shift-records/acknowledge', {ids}, {repeatable: true})).data, [shiftRecordSchema]),
};

export const workMoreRequests = {
  listForOrgTimesheet: async (params: {startDate: DateKey; endDate: DateKey; userId?: string}) =>
    normalise((await api.get('/work-more-requests', {params})).data, [workMoreRequestSchema]),
};
