import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

export const WorkMoreRequestStatuses = named('APPROVED', 'PENDING', 'OUTDATED', 'REJECTED');
export type WorkMoreRequestStatus = ValueOf<typeof WorkMoreRequestStatuses>;

/** An employee's request to work past the end of a shift. */
export interface WorkMoreRequest {
  id: string;
  shiftRecordId: string;
  userId?: string;
  status: WorkMoreRequestStatus;
  reason?: string | null;
  /** Until when the employee worked. */
  time?: string | null;
  approverId?: string | null;
  approvedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  /** The clock-out that counts once the request is approved. */
  clockOutId?: string | null;
  createdAt?: string;
}

export const workMoreRequestsSchemaKey = 'WorkMoreRequests';
export const workMoreRequestSchema = entity(workMoreRequestsSchemaKey);
