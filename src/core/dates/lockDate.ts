import type {Moment, MomentInput} from 'moment';
import {makeMomentTzConstructor, momentutc} from './core';

// An organisation can lock its hours up to a date, for example once wages are paid. Hours worked on that day or before
// it can't be changed any more.

/** Whether a day is locked. */
export const checkIsLockedUtc = (lockDate: MomentInput, date: MomentInput) =>
  Boolean(lockDate) && momentutc(date).isSameOrBefore(momentutc(lockDate), 'day');

/** Whether a time is locked. The lock date is read in the time's own zone, which is the organisation's. */
export const checkIsLockedTz = (lockDate: MomentInput, time: Moment) =>
  Boolean(lockDate) && time.isSameOrBefore(makeMomentTzConstructor(time.tz() ?? 'UTC')(lockDate), 'day');
