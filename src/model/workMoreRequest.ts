import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

export const WorkMoreRequestStatuses = named('APPROVED', 'PENDING', 'OUTDATED', 'REJECTED');
export type WorkMoreRequestStatus = ValueOf<typeof WorkMoreRequestStatuses>;

/** An employee worked past the end of a shift and asks to have the extra time counted. A manager decides. */
export interface WorkMoreRequest {
  id: string;
  shiftRecordId: string;
  userId?: string;
  status: WorkMoreRequestStatus;
  reason?: string | null;
  /** When the employee stopped working. */
  time?: IsoTime | null;
  approverId?: string | null;
  approvedAt?: IsoTime | null;
  rejectedBy?: string | null;
  rejectedAt?: IsoTime | null;
  /** The `ClockRecord` that becomes the clock-out once the request is approved. */
  clockOutId?: string | null;
  createdAt?: IsoTime;
}

export const workMoreRequestsSchemaKey = 'WorkMoreRequests';
export const workMoreRequestSchema = entity(workMoreRequestsSchemaKey);
