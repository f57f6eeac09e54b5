import type {DateKey, IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** Employees answer ALERT requests on a screen of their own. */
export const REQUEST_TYPE = {NORMAL: 'normal', ALERT: 'alert'} as const;
export type RequestType = ValueOf<typeof REQUEST_TYPE>;
export const REQUEST_AVAILABILITY = named('UNRESPONDED', 'ACCEPTED');
export type RequestAvailability = ValueOf<typeof REQUEST_AVAILABILITY>;

/** A manager asks a part-timer to take a shift. The record holds the answer, too. */
export interface ShiftAvailabilityRequest {
  id: string;
  shiftId: string;
  userId?: string;
  type: RequestType;
  availability: RequestAvailability;
  /** When the part-timer last answered. */
  updatedAt?: IsoTime;
}

/** The same request as the employee receives it: the shift comes with it. */
export interface OwnShiftRequest {
  id: string;
  type: RequestType;
  availability: RequestAvailability;
  sectionId: string;
  Shift: {
    id?: string;
    timeStart: IsoTime;
    timeEnd: IsoTime;
    /** In minutes. */
    breakTime?: number | null;
    name?: string | null;
    /** Missing once the week was deleted. */
    Week?: {start: DateKey} | null;
    /** An open slot has no user. */
    ShiftSlots?: readonly {userId?: string | null}[];
  };
}

export const requestsSchemaKey = 'ShiftAvailabilityRequests';

export const requestSchema = entity(requestsSchemaKey);
