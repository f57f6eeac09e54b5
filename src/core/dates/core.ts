import type {Moment, MomentInput} from 'moment';
import moment from './moment';

/** A calendar day as "YYYY-MM-DD". A key that is made from a time names the day in that time's own zone. */
export type DateKey = string;

/** A moment as the service writes it: ISO text in UTC, such as "2024-03-04T09:00:00.000Z". */
export type IsoTime = string;

/**
 * Makes times in one fixed zone, mostly that of the organisation. A text without an offset is wall-clock time there.
 * Without a value it returns the current time, for null an invalid one.
 */
export type OrgMomenttz = (value?: MomentInput, format?: string) => Moment;

const DATE_KEY = 'YYYY-MM-DD';

/** Times in the phone's own zone. */
export const momentLocal: OrgMomenttz = (...input) => moment(...input);
export const momentutc: OrgMomenttz = (...input) => moment.utc(...input);

export const makeMomentTzConstructor =
  (zone: string): OrgMomenttz =>
  (value, format) =>
    format === undefined ? moment.tz(value, zone) : moment.tz(value as string, format, zone);

export const getDateKey = (time: Moment): DateKey => time.format(DATE_KEY);
export const momentFromDateKey = (dateKey: DateKey) => momentutc(dateKey, DATE_KEY);
export const mondayOf = (day: DateKey) => getDateKey(momentFromDateKey(day).startOf('isoWeek'));
export const getTzDate = (value: MomentInput, momenttz: OrgMomenttz) => getDateKey(momenttz(value));

type DateOnly = Moment & {isDateOnly?: boolean};

/** Returns the start of the value's day in UTC, marked as a day without a time. */
const toDateOnly = (value: MomentInput): DateOnly => Object.assign(momentutc(value).startOf('day'), {isDateOnly: true});
/** @public */ export const dateOnly = toDateOnly;
/** @public */ export const isDateOnly = (time: DateOnly) => time.isDateOnly ?? time.isValid();
