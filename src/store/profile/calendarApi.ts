import {api} from '@/core/api';

/** Whoever knows the id can read the user's shifts: it is a secret. Without one there is no calendar. */
export interface CalendarReply {
  calendarId?: string | null;
}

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
