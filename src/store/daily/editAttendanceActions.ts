import {createThunkFamily} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';

/** The times that an employee asks for, as ISO texts in UTC. */
export interface AttendanceEdit {
  clockInTime: string;
  /** Left out when it stays as it is. */
  clockOutTime?: string | null;
  remarks?: string;
}

export const submitEditAttendanceRequestFamily = createThunkFamily<
  AttendanceEdit & {shiftSlotId: string},
  EditAttendanceRequest | undefined
>('editAttendanceRequests/submit');
export const updatePendingEARFamily = createThunkFamily<
  {id: string; payload: AttendanceEdit},
  EditAttendanceRequest | undefined
>('editAttendanceRequests/update');
/** Lists the requests of some days. They replace all that the store holds. */
export const fetchEarsFamily = createThunkFamily<
  {startDate: DateKey; endDate: DateKey; userId?: string},
  Records<EditAttendanceRequest>
>('editAttendanceRequests/list');
