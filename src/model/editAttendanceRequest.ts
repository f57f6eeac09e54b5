import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

export const EditAttendanceRequestStatuses = named('PENDING', 'APPROVED', 'REJECTED');
export type EditAttendanceRequestStatus = ValueOf<typeof EditAttendanceRequestStatuses>;

/** An employee asks for other times on the record of a shift; a manager decides. Times are ISO texts in UTC. */
export interface EditAttendanceRequest {
  id: string;
  shiftRecordId: string;
  userId: string;
  clockInTime: string;
  clockOutTime?: string | null;
  remarks?: string | null;
  status: EditAttendanceRequestStatus;
  approvedBy?: string | null;
  approvedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  createdAt: string;
}

export const editAttendanceRequestsSchemaKey = 'EditAttendanceRequests';
export const editAttendanceRequestSchema = entity(editAttendanceRequestsSchemaKey);
