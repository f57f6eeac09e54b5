/*
 * Stores the days on which employees could work and lists them, either the caller's own or, for
 * managers, those of one section. The hours of a request become two ISO instants in rangeOn, which
 * reads them in the organisation's timezone. Rows keep plain sectionIds, and availabilityReply
 * turns these into link objects on the way out.
 */
import moment from 'moment-timezone';
import type {AvailabilityChanges, NewAvailability} from '@/store/schedule/actions';
import {detailOf} from '../attendanceReplies';
import type {StoredAvailability} from '../demo/nextWeek';
import {add, where} from '../demo/table';
import {demandManager, findOwn, type Call, type Resource} from '../resource';

/**
 * The link ids are derived, not stored: row 'a1' with section 'orchard' gives 'a1-orchard', the
 * same on each call.
 */
const availabilityReply = ({sectionIds, ...availability}: StoredAvailability) => ({
  ...availability,
  DayAvailabilitiesToSections: sectionIds.map(sectionId => ({
    id: `${availability.id}-${sectionId}`,
    dayAvailabilityId: availability.id,
    sectionId,
  })),
});

/** The times between two hours of a day. A range that ends before it starts reaches into the next day. */
const rangeOn = (
  call: Call,
  date: string,
  {start, end}: AvailabilityChanges['availabilityRange'],
): [string, string] => {
  const day = moment.tz(date, detailOf(call.demo, call.organisationId).timezone);
  // Moment's set changes the object it is called on, so each end needs its own clone.
  const [from, to] = [day.clone().set(start), day.clone().set(end)];
  // From 22:00 to 02:00, the end is not after the start and moves on by a day, which gives four
  // hours. Equal times give a whole day.
  return [from.toISOString(), (to.isAfter(from) ? to : to.add(1, 'day')).toISOString()];
};

/** Employees say when they could work. */
export const dayAvailabilities: Resource = {
  'GET /day-availabilities': call => {
    const {demo, organisationId, userId, query} = call;
    // Dates are compared as text, with both ends included. Without from the start is open, but
    // without to no date matches.
    const {from = '', to = '', sectionId} = query;
    if (sectionId) demandManager(call, 'Only managers can see this');
    return where(demo.dayAvailabilities, {organisationId})
      .filter(row => (sectionId ? row.sectionIds.includes(sectionId) : row.userId === userId))
      .filter(({availabilityDate}) => from <= availabilityDate && availabilityDate <= to)
      .map(availabilityReply);
  },
  'POST /day-availabilities': (call: Call<NewAvailability>) => {
    const {demo, organisationId, userId} = call;
    const {availabilityRange, availabilityDates, sectionIds} = call.body;
    return availabilityDates.map(availabilityDate => {
      const range = rangeOn(call, availabilityDate, availabilityRange);
      const row = {organisationId, userId, availabilityDate, availabilityRange: range, sectionIds};
      return availabilityReply(add(demo.dayAvailabilities, row));
    });
  },
  'PUT /day-availabilities/edit/:id': (call: Call<AvailabilityChanges>) => {
    const {availabilityRange, sectionIds} = call.body;
    const row = findOwn(call, call.demo.dayAvailabilities);
    // The stored date stays as it is; an edit replaces only the hours and the sections.
    const range = rangeOn(call, row.availabilityDate, availabilityRange);
    return availabilityReply(Object.assign(row, {availabilityRange: range, sectionIds}));
  },
  'DELETE /day-availabilities/destroy/:id': call => {
    const {id} = findOwn(call, call.demo.dayAvailabilities);
    call.demo.dayAvailabilities.delete(id);
    return id;
  },
};
