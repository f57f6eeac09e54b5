import type {DateKey} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

/** A manager's request that a part-timer take a shift; an alert has a screen of its own. */
export const REQUEST_TYPE = {NORMAL: 'normal', ALERT: 'alert'} as const;
export type RequestType = ValueOf<typeof REQUEST_TYPE>;
export const REQUEST_AVAILABILITY = named('UNRESPONDED', 'ACCEPTED');
export type RequestAvailability = ValueOf<typeof REQUEST_AVAILABILITY>;

/** A manager's request that a part-timer take a shift, with the answer. */
export interface ShiftAvailabilityRequest {
  id: string;
  shiftId: string;
  userId?: string;
  type: RequestType;
  availability: RequestAvailability;
  /** When it was answered last. */
  updatedAt?: string;
}

/** A request to the signed-in employee to take a shift, as the service nests it. */
export interface OwnShiftRequest {
  id: string;
  type: RequestType;
  availability: RequestAvailability;
  sectionId: string;
  Shift: {
    id?: string;
    timeStart: string;
    timeEnd: string;
    /** In minutes. */
    breakTime?: number | null;
    name?: string | null;
    Week: {start: DateKey};
    /** An open seat has no user. */
    ShiftSlots?: readonly {userId?: string | null}[];
  };
}

export const requestsSchemaKey = 'ShiftAvailabilityRequests';

export const requestSchema = entity(requestsSchemaKey);
