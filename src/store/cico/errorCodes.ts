import {named} from '@/core/named';

/**
 * The reasons for which a clock action is refused. The order counts: the code of each is "CICO-" and its place in this
 * list, from 1.
 */
const descriptions = {
  CLOCKIN_TOO_EARLY: 'Please wait to clock in to this shift',
  CLOCKIN_SHIFT_ENDED: 'Cannot clock in to shift that has already ended',
  ALREADY_CLOCKED_IN: 'Already clocked in to shift',
  WRONG_WIFI_CONNECTED: 'Connected to the wrong access point',
  CLOCKOUT_SHIFT_END_12_H: 'Cannot clock out 12h after shift has ended',
  CLOCKOUT_LATE_CLOCKOUT_PREVENTION: 'Cannot clock out due to organisation late clockout prevention',
  SECTION_NO_ACCESS_POINTS: 'Section has no access points',
  NOT_CONNECTED_TO_WIFI: 'Not connected to wifi',
  WRONG_QR_CODE: 'Wrong QR code',
  NO_CAMERA_PERMISSION: 'No camera permission',
  GPS_NO_LOCATION_PERMISSION: 'No location permission',
  GPS_LOCATION_CHECKING_TIMEOUT: 'Timeout while checking GPS location',
  GPS_NO_LOCATION_PROVIDER: 'No GPS location provider',
  GPS_PLAY_SERVICE_UNAVAILABLE: 'No Google play service installed',
  GPS_SETTINGS_NOT_SATISFIED: 'GPS location settings inadequate for request',
  GPS_INTERNAL_ERROR: 'GPS internal error',
  CLOCKOUT_BEFORE_CLOCKIN: 'Clock out timing occurs before clock in timing',
  CLOCKOUT_NO_CLOCKIN_EXISTS: 'No clockin exists for shiftslot being clocked out of',
  SHIFTSLOT_NOT_ASSIGNED_TO_USER: 'Shiftslot is not assigned to user',
  SHIFTSLOT_NOT_ASSIGNED: 'Shiftslot is not assigned to anyone',
};
type ErrorType = keyof typeof descriptions;
const types = Object.keys(descriptions) as ErrorType[];

/** @public The names of the refusals. */
export const ERROR_TYPES = named(...types);
export const ERROR_CODES = Object.fromEntries(types.map((type, index) => [type, `CICO-${index + 1}`])) as Readonly<
  Record<ErrorType, string>
>;
/** @public The possible causes of a refusal. */
export const ISSUE_TYPES = {
  SYSTEM_ISSUE: 'System Issue',
  USER_ISSUE: 'User Issue',
  SETUP_ISSUE: 'Setup Issue',
  DEVICE_ISSUE: 'Device Issue',
} as const;

const typeOf = (code: string) => types.find(type => ERROR_CODES[type] === code);
export const getErrorMessage = (code: string) => {
  const type = typeOf(code);
  return type && descriptions[type];
};
/** @public Returns the code of a refusal by its name. */
export const getErrorCode = (name: string) => (name in descriptions ? ERROR_CODES[name as ErrorType] : undefined);
