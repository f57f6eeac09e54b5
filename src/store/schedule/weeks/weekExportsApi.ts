import {api} from '@/core/api';
import type {DateKey} from '@/core/dates';
import {download} from '@/core/downloads';

/** Downloads an export. The service makes the file first, and answers with its address. */
const saveAs = (type: 'csv' | 'pdf') => async (path: string, body: object, fileName: string) =>
  download((await api.post<string>(path, body, {repeatable: true})).data, `${fileName}.${type}`);
const savePDF = saveAs('pdf');
const saveCSV = saveAs('csv');

export const getSchedulePDF = (weekId: string, sectionId: string, withWorkHours: boolean, fileName: string) =>
  savePDF('/schedule/pdf', {weekId, withWorkHours, sectionId}, fileName);
/** Downloads the schedule of all sections. */
export const getSectionsSchedulePDF = (start: DateKey, fileName: string) =>
  savePDF('/schedule/multi-outlet-pdf', {start}, fileName);
export const getScheduleCSV = (weekId: string, sectionId: string, fileName: string) =>
  saveCSV('/schedule/csv', {weekId, sectionId, withWorkHours: true}, fileName);
