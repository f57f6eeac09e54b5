import {api} from '@/core/api';
import type {CalendarReply} from '@/model/calendar';

export const calendarApi = {
  retrieveCalendarId: async () => (await api.get<CalendarReply | undefined>('/calendar/retrieve')).data,
  createCalendar: async () => {
    const {data} = await api.post<CalendarReply | undefined>('/calendar/create');
    if (!data?.calendarId) throw new Error('The service has named no calendar');
    return data;
  },
  deleteCalendar: async () => {
    await api.post('/calendar/delete');
  },
};
