import type {Moment, MomentInput} from 'moment';
import {getDateKey, momentFromDateKey, type OrgMomenttz} from '@/core/dates';

/** Translated with the organisation's lock date. */
export const TIMESHEET_LOCK_MESSAGE = 'Schedule and Timesheet that come on or before {{date}} are locked from edits';

/** How many days of the shown week are locked, with the day of the organisation's lock date; below 1 none is. */
export const getNumLockedColumns = (weekStart: Moment, lockDate: MomentInput, momenttz: OrgMomenttz) =>
  lockDate
    ? momentFromDateKey(getDateKey(momenttz(lockDate))).diff(momentFromDateKey(getDateKey(weekStart)), 'days') + 1
    : -1;
