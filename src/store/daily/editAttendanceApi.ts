import {api} from '@/core/api';
import type {DateKey} from '@/core/dates';
import {keyBy} from '@/core/values';
import type {EditAttendanceRequest} from '@/model/editAttendanceRequest';
import type {AttendanceEdit} from './editAttendanceActions';

const bodyOf = ({clockInTime, clockOutTime, remarks}: AttendanceEdit) => ({
  clockInTime,
  clockOutTime: clockOutTime || undefined,
  remarks,
});

export const editAttendanceApi = {
  submit: async ({shiftSlotId, ...edit}: AttendanceEdit & {shiftSlotId: string}) =>
    (await api.post<EditAttendanceRequest | undefined>('/edit-attendance-requests', {shiftSlotId, ...bodyOf(edit)}))
      .data,
  update: async ({id, payload}: {id: string; payload: AttendanceEdit}) =>
    (
      await api.patch<EditAttendanceRequest | undefined>(`/edit-attendance-requests/${id}`, bodyOf(payload), {
        repeatable: true,
      })
    ).data,
  list: async ({startDate, endDate, userId}: {startDate: DateKey; endDate: DateKey; userId?: string}) => {
    const params = {endDate, startDate, userId};
    const {data} = await api.get<readonly EditAttendanceRequest[] | undefined>('/edit-attendance-requests', {params});
    return keyBy(data || [], ({id}) => id);
  },
};
