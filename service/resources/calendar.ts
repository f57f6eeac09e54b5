/*
 * Keeps at most one calendar id per user, to be looked up, created or forgotten.
 */
import {randomUUID} from 'node:crypto';
import type {Resource} from '../resource';

/** The external calendars that hold people's shifts. */
export const calendar: Resource = {
  'GET /calendar/retrieve': ({demo, userId}) => ({calendarId: demo.calendars.get(userId) ?? ''}),
  'POST /calendar/create': ({demo, userId}) => {
    // Creating again returns the id already stored, so a repeated call does not replace the
    // calendar.
    const calendarId = demo.calendars.get(userId) ?? `${randomUUID()}@group.calendar.example`;
    demo.calendars.set(userId, calendarId);
    return {calendarId};
  },
  'POST /calendar/delete': ({demo, userId}) => {
    demo.calendars.delete(userId);
  },
};
