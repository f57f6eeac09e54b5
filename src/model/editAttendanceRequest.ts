import type {IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';

export const EditAttendanceRequestStatuses = named('PENDING', 'APPROVED', 'REJECTED');
export type EditAttendanceRequestStatus = ValueOf<typeof EditAttendanceRequestStatuses>;

/**
 * An employee asks for other clock times on the record of a shift, for example after a forgotten clock-out.
 * A manager decides. Some names shorten it to "EAR".
 */
export interface EditAttendanceRequest {
  id: string;
  shiftRecordId: string;
  userId: string;
  clockInTime: IsoTime;
  clockOutTime?: IsoTime | null;
  remarks?: string | null;
  status: EditAttendanceRequestStatus;
  approvedBy?: string | null;
  approvedAt?: IsoTime | null;
  rejectedBy?: string | null;
  rejectedAt?: IsoTime | null;
  createdAt: IsoTime;
}

export const editAttendanceRequestsSchemaKey = 'EditAttendanceRequests';
export const editAttendanceRequestSchema = entity(editAttendanceRequestsSchemaKey);
