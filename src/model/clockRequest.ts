import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {CicoValidation, ClockRecord} from './clockRecord';

export const CLOCK_REQUEST_STATUS = named('APPROVED', 'REJECTED', 'PENDING');
export type ClockRequestStatus = ValueOf<typeof CLOCK_REQUEST_STATUS>;

interface ClockRequestBreak {
  timeStart: string;
  /** Null while the break runs, as is `duration`. */
  timeEnd: string | null;
  /** In minutes. */
  duration: number | null;
  createdAt: string;
  endedBy?: string | null;
  CicoValidation?: readonly CicoValidation[];
}

/** The attendance of somebody who clocked in without a scheduled shift: a manager decides what becomes of it. */
export interface ClockRequest {
  id: string;
  status: ClockRequestStatus;
  organisationId: string;
  sectionId: string;
  /** Null until the clock-out. */
  clockOutId?: string | null;
  createdAt: string;
  approverId?: string | null;
  approvedAt?: string | null;
  ClockInRecord?: ClockRecord & {createdBy: string; sectionId: string};
  ClockOutRecord?: ClockRecord | null;
  BreakRecords?: readonly ClockRequestBreak[];
}

export const clockRequestsSchemaKey = 'ClockRequests';
export const clockRequestsSchema = entity(clockRequestsSchemaKey);
