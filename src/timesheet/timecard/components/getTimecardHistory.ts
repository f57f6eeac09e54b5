// Everything that happened to a timecard, told in one sentence each.
import {by} from '@/core/values';
import {breakRows, clockRequestRows, clockRows} from './attendanceRows';
import {auditRows, deletionRows, tagRows} from './auditRows';
import type {HistoryRow, HistorySource} from './historyRow';
import {editRows, workMoreRows} from './requestRows';

const sources = [workMoreRows, editRows, clockRows, deletionRows, breakRows, auditRows, tagRows, clockRequestRows];

/** Newest first. */
export const getTimecardHistory = (timecard: HistorySource): readonly HistoryRow[] => {
  const secondOf = ({at}: HistoryRow) => (at ? Math.floor(Date.parse(at) / 1000) : Infinity);
  return sources
    .flatMap(rowsOf => rowsOf(timecard))
    .sort(by(secondOf))
    .reverse();
};
