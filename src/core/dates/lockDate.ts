import type {Moment, MomentInput} from 'moment';
import {makeMomentTzConstructor, momentutc} from './core';

// Hours worked on the lock date's day, or before it, can't be changed any more.

/** For a day without a time, as a date key names it. */
export const checkIsLockedUtc = (lockDate: MomentInput, date: MomentInput) =>
  Boolean(lockDate) && momentutc(date).isSameOrBefore(momentutc(lockDate), 'day');

/** For a time in the organisation's zone, in which the lock date is then read too. */
export const checkIsLockedTz = (lockDate: MomentInput, time: Moment) =>
  Boolean(lockDate) && time.isSameOrBefore(makeMomentTzConstructor(time.tz() ?? 'UTC')(lockDate), 'day');
