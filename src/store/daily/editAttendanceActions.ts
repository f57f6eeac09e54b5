import {createThunkFamily} from '@/core/asyncAction';
import type {DateKey} from '@/core/dates';
import type {Records} from '@/core/entitySlice';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';

/** The times that an employee asks for, as ISO texts in UTC. */
export interface AttendanceEdit {
  clockInTime: string;
  /** Only when it is to change. */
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
/** Lists the requests of some days, in place of all that are held. */
export const fetchEarsFamily = createThunkFamily<
  {startDate: DateKey; endDate: DateKey; userId?: string},
  Records<EditAttendanceRequest>
>('editAttendanceRequests/list');
