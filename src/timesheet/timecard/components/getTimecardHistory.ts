// Puts the rows of a timecard's history together. Each tells one event in a sentence.
import {by} from '@/core/values';
import {breakRows, clockRequestRows, clockRows} from './attendanceRows';
import {auditRows, deletionRows, tagRows} from './auditRows';
import type {HistoryRow, HistorySource} from './historyRow';
import {editRows, workMoreRows} from './requestRows';

const sources = [workMoreRows, editRows, clockRows, deletionRows, breakRows, auditRows, tagRows, clockRequestRows];

/** Returns the rows, newest first. */
export const getTimecardHistory = (timecard: HistorySource): readonly HistoryRow[] => {
  const secondOf = ({at}: HistoryRow) => (at ? Math.floor(Date.parse(at) / 1000) : Infinity);
  return sources
    .flatMap(rowsOf => rowsOf(timecard))
    .sort(by(secondOf))
    .reverse();
};
