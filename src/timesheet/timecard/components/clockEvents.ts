import {theme} from '@/common/theme';
import type {CicoValidation} from '@/model/clockRecord';

const {turquoise, red, yellow, orange} = theme.color;

/** The marks of the clock events on the map and on their photos. On the map, later events cover earlier ones. */
export const clockEvents = {
  clockIn: {color: turquoise, label: 'Clock In', title: 'Clock In Location'},
  breakStart: {color: yellow, label: 'Break Start', title: 'Break Start Location'},
  breakEnd: {color: orange, label: 'Break End', title: 'Break End Location'},
  clockOut: {color: red, label: 'Clock Out', title: 'Clock Out Location'},
} as const;
export type ClockEvent = keyof typeof clockEvents;
export type Proofs = Partial<Record<ClockEvent, CicoValidation | null>>;

export const hasProof = (proof?: CicoValidation | null) => Boolean(proof?.CicoGeoData ?? proof?.CicoPhoto);
