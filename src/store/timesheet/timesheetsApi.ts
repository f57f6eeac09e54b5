import {api} from '@/core/api';
import {download} from '@/core/downloads';
import {normalise} from '@/core/normalise';
import {shiftRecordSchema} from '@/model/shiftRecord';
import {
  shiftRecordTimecardSchema,
  timesheetShowSchema,
  type HourBreakdown,
  type UserTimesheetSummary,
} from '@/model/timesheet';
import type {DayRange, TimesheetExport, TimesheetQuery} from './orgTimesheetActions';

interface Hours {
  aggregate: HourBreakdown;
  /** By shift slot. */
  list: Readonly<Record<string, HourBreakdown>>;
}
interface UserTimesheetReply extends Pick<UserTimesheetSummary, 'tags' | 'offInLieuCount'> {
  Timesheets: {actual: Hours; scheduled: Hours};
}

/** For several outlets the key is repeated. */
const withQuery = ({from, to, staffSectionIds}: TimesheetQuery) => ({
  params: {from, staffSectionIds, to},
  paramsSerializer: {indexes: null},
});

export const timesheetsApi = {
  /** Returns a person's hours, and the records that they are worked out from. */
  getUserTimesheetData: async ({from, to}: DayRange, userId: string) => {
    const {data} = await api.get<UserTimesheetReply>(`/v2/timesheets/${userId}`, {params: {from, to}});
    const {Timesheets, tags, offInLieuCount} = data;
    const {actual, scheduled} = Timesheets;
    const summary: UserTimesheetSummary = {
      actual: actual.aggregate,
      scheduled: scheduled.aggregate,
      actualShiftBreakdown: actual.list,
      scheduledShiftBreakdown: scheduled.list,
      tags,
      offInLieuCount,
    };
    return {summary, entities: normalise(data, timesheetShowSchema)};
  },
  getTimesheetRoster: async (query: TimesheetQuery) =>
    (await api.get<{roster: readonly string[]}>('/timesheets/roster', withQuery(query))).data.roster,
  getDiscrepancyData: async (query: TimesheetQuery) =>
    (await api.get<Readonly<Record<string, number>>>('/timesheets/discrepancies', withQuery(query))).data,
  /** The service makes the file, and answers with its address. */
  csvDetail: async (payload: TimesheetExport['payload'], fileName: string) => {
    const {data: address} = await api.post<string>('/v2/timesheets/csv/detail', payload);
    return download(address, `${fileName}.csv`);
  },
};

/** A field that is left out stays as it is. Null removes its value. */
export interface TimecardUpdate {
  id: string;
  clockInTime?: string | null;
  clockOutTime?: string | null;
  note?: string | null;
  /** In minutes. */
  breakOverride?: number | null;
  specialTagIds?: readonly string[];
}

export const shiftRecordsApi = {
  // acknowledging a record twice does no harm
  acknowledgeShifts: async (ids: readonly string[]) =>
    normalise((await api.post('/shift-records/acknowledge', {ids}, {repeatable: true})).data, [shiftRecordSchema]),
  updateTimecard: async ({id, ...fields}: TimecardUpdate) =>
    normalise((await api.post(`/shift-records/${id}/timecard-update`, fields)).data, shiftRecordTimecardSchema),
};
