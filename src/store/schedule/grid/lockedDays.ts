import type {Moment, MomentInput} from 'moment';
import {getDateKey, momentFromDateKey, type OrgMomenttz} from '@/core/dates';

/** Tells that days are locked. `date` is the organisation's lock date. */
export const TIMESHEET_LOCK_MESSAGE = 'Schedule and Timesheet that come on or before {{date}} are locked from edits';

/** Returns how many days of the week on show are locked, up to and including the lock date. Below 1 none is. */
export const getNumLockedColumns = (weekStart: Moment, lockDate: MomentInput, momenttz: OrgMomenttz) =>
  lockDate
    ? momentFromDateKey(getDateKey(momenttz(lockDate))).diff(momentFromDateKey(getDateKey(weekStart)), 'days') + 1
    : -1;
