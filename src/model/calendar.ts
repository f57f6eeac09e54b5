/** Whoever knows the id can read the user's shifts: it is a secret. Without one there is no calendar. */
export interface CalendarReply {
  calendarId?: string | null;
}
