import {named, type ValueOf} from '../core/named';
import {buildConfig} from '../platform/buildConfig';

export const ACCESS_LEVELS = {
  OWNER: 'owner',
  MANAGER: 'manager',
  SUPERVISOR: 'supervisor',
  EMPLOYEE: 'employee',
  ADMIN: 'admin',
} as const;
/** The access levels, and that of a user who has none yet. */
export const AccessLevel = {...ACCESS_LEVELS, UNSET: ''} as const;
export type AccessLevel = ValueOf<typeof AccessLevel>;

export const CONTRACT_TYPES = {FULLTIME: 'fulltime', PARTTIME: 'parttime'} as const;
export type ContractType = ValueOf<typeof CONTRACT_TYPES>;
export const ACCOUNT_STATUS = named('ACTIVE', 'INACTIVE', 'DELETED', 'PENDING', 'NOTINVITED');
export type AccountStatus = ValueOf<typeof ACCOUNT_STATUS>;

/** A week is still being assigned, or its staff can see it. */
export const WEEK_STATUS = {ASSIGNING: 'assigning', PUBLISHED: 'published'} as const;
export type WeekStatus = ValueOf<typeof WEEK_STATUS>;
/** Why a person stands out in the list of those who could take a slot. */
export const SLOT_STATUSES = named('MANUAL', 'CLASH', 'TIMING', 'SUPPORT');
export type SlotStatus = ValueOf<typeof SLOT_STATUSES>;
export const MobileScheduleViewTypes = named('EMPLOYEE', 'SHIFT');
export type MobileScheduleViewType = ValueOf<typeof MobileScheduleViewTypes>;

/** The shift form offers them in this order; a shift holds the value. */
export const SHIFT_COLOR = {
  LAVENDAR: 'A0ADE8',
  CORNFLOWER: '8DB7EB',
  SAIL: 'B0E4FA',
  WATERLEAF: '94E0E3',
  MINT: '9DEFD1',
  ORANGE: 'FBA772',
  ORCHID: 'DE9889',
  CUPID: 'FBCAD2',
  PEACH: 'FAD8B0',
  SAND: 'F4E489',
} as const;

/** A manager's request that a part-timer take a shift; an alert has a screen of its own. */
export const REQUEST_TYPE = {NORMAL: 'normal', ALERT: 'alert'} as const;
export type RequestType = ValueOf<typeof REQUEST_TYPE>;
export const REQUEST_AVAILABILITY = named('UNRESPONDED', 'ACCEPTED');
export type RequestAvailability = ValueOf<typeof REQUEST_AVAILABILITY>;

export const CLOCK_RECORD_TYPES = named(
  'CLOCK_IN',
  'CLOCK_OUT',
  'CLOCK_IN_OVERRIDE',
  'CLOCK_OUT_OVERRIDE',
  'CLOCK_OUT_AUTO',
  'CLOCK_OUT_FOR_WMA',
);
export type ClockRecordType = ValueOf<typeof CLOCK_RECORD_TYPES>;
export const CLOCK_REQUEST_STATUS = named('APPROVED', 'REJECTED', 'PENDING');
export type ClockRequestStatus = ValueOf<typeof CLOCK_REQUEST_STATUS>;

export const SHIFT_RECORD_TYPES = named('LATE', 'ABSENT');

/** Which way clock times are rounded. */
export const GeneralRoundingType = named('EARLIER', 'CLOSER', 'LATER');
export type GeneralRoundingType = ValueOf<typeof GeneralRoundingType>;
export const BreakRoundingType = {...named('ROUND_TO_SCHEDULED'), ...GeneralRoundingType};
export type BreakRoundingType = ValueOf<typeof BreakRoundingType>;

/** In day-off forms: no leave type is chosen. */
export const NONE_LEAVE_TYPE = 'NONE';

/** What a map shows while no position is known. */
export const singapore = {latitude: 1.358918, longitude: 103.813286, latitudeDelta: 0.4, longitudeDelta: 0.4};
export const MAP_DEFAULT_ZOOM = 12;
export const MAP_PADDING = {top: 50, right: 50, bottom: 50, left: 50};

/** Where a new business signs up. */
export const SIGNUP_URL = `${buildConfig.WEB_APP_URL}/signup?utm_source=zorvel`;

/** In place of a section's id: the app is not scoped to one. */
export const ALL_SECTIONS = 'all';
