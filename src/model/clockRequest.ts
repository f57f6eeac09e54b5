import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {CicoValidation, ClockRecord} from './clockRecord';

export const CLOCK_REQUEST_STATUS = named('APPROVED', 'REJECTED', 'PENDING');
export type ClockRequestStatus = ValueOf<typeof CLOCK_REQUEST_STATUS>;

interface ClockRequestBreak {
  timeStart: IsoTime;
  /** Null while the break goes on. */
  timeEnd: IsoTime | null;
  /** In minutes; null while the break goes on. */
  duration: number | null;
  createdAt: IsoTime;
  endedBy?: string | null;
  CicoValidation?: readonly CicoValidation[];
}

/** The attendance of somebody who clocked in without a scheduled shift. A manager approves or rejects it. */
export interface ClockRequest {
  id: string;
  status: ClockRequestStatus;
  organisationId: string;
  sectionId: string;
  /** Null until the clock-out. */
  clockOutId?: string | null;
  createdAt: IsoTime;
  approverId?: string | null;
  approvedAt?: IsoTime | null;
  ClockInRecord?: ClockRecord & {createdBy: string; sectionId: string};
  ClockOutRecord?: ClockRecord | null;
  BreakRecords?: readonly ClockRequestBreak[];
}

export const clockRequestsSchemaKey = 'ClockRequests';
export const clockRequestsSchema = entity(clockRequestsSchemaKey);
