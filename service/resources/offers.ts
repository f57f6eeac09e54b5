/*
 * Shows employees the shifts they are asked to work, takes their answers, and keeps the days on
 * which they could work. Rows are stored flat and shaped on the way out: requestReply joins a
 * request with its shift, seats and week, and availabilityReply turns section ids into link
 * records. Times of day are turned into instants by rangeOn before they are stored, using the time
 * zone of the organisation.
 */
import moment from 'moment-timezone';
import type {AvailabilityChanges, NewAvailability} from '../../src/store/schedule/actions';
import type {ShiftRequestAnswer} from '../../src/store/schedule/employee/requests';
import {detailOf} from '../attendance';
import type {Demo} from '../demo';
import type {ShiftRequest} from '../demo/attendance';
import type {DayAvailability} from '../demo/offers';
import {add, where} from '../demo/table';
import {findOwn, isManager, Refusal, type Call, type Resource} from '../resource';

/**
 * Joined at the time of the reply, so the seats shown are the current ones. If the shift is gone,
 * Shift holds little more than an empty list of seats.
 */
const requestReply = ({shifts, shiftSlots, weeks}: Demo, request: ShiftRequest) => {
  const shift = shifts.get(request.shiftId);
  const ShiftSlots = where(shiftSlots, {shiftId: request.shiftId}).map(({id, userId}) => ({id, userId}));
  return {...request, Shift: {...shift, ShiftSlots, Week: weeks.get(shift?.weekId ?? '')}};
};

/**
 * The link records are not stored. Their ids are built from both sides, as in "a1-orchard", so
 * they stay the same from one reply to the next.
 */
const availabilityReply = ({sectionIds, ...availability}: DayAvailability) => ({
  ...availability,
  DayAvailabilitiesToSections: sectionIds.map(sectionId => ({
    id: `${availability.id}-${sectionId}`,
    dayAvailabilityId: availability.id,
    sectionId,
  })),
});
/**
 * An end that is not after the start falls on the next day: 22:00 to 06:00 ends the following
 * morning, and equal times span a whole day.
 */
const rangeOn = (
  call: Call,
  date: string,
  {start, end}: AvailabilityChanges['availabilityRange'],
): [string, string] => {
  const day = moment.tz(date, detailOf(call.demo, call.organisationId).timezone);
  // A moment changes in place when it is set, so each end needs its own clone of the day.
  const [from, to] = [day.clone().set(start), day.clone().set(end)];
  return [from.toISOString(), (to.isAfter(from) ? to : to.add(1, 'day')).toISOString()];
};

/** What employees are given to work, are asked to, and could. */
export const offers: Resource = {
  'GET /requests': ({demo, organisationId, userId}) =>
    where(demo.shiftRequests, {organisationId, userId}).map(request => requestReply(demo, request)),
  'PATCH /requests': call =>
    (call.body.requests as ShiftRequestAnswer[]).map(({id, availability}) => {
      const request = findOwn(call, call.demo.shiftRequests, id);
      // A shift without seats counts as taken too, because every holds for an empty list. The
      // refusal applies whatever the answer is.
      const isTaken = where(call.demo.shiftSlots, {shiftId: request.shiftId}).every(({userId}) => userId);
      if (isTaken) throw new Refusal(400, 'This shift has been taken');
      return requestReply(call.demo, Object.assign(request, {availability}));
    }),
  'GET /day-availabilities': call => {
    const {demo, organisationId, userId, query} = call;
    // Both bounds are included and compared as strings. Without an upper bound nothing is found,
    // since no date sorts before the empty string.
    const {from = '', to = '', sectionId} = query;
    // Naming a section widens the list from the caller's own days to everybody's in that section,
    // hence the check.
    if (sectionId && !isManager(call)) throw new Refusal(403, 'Only managers can see this');
    return where(demo.dayAvailabilities, {organisationId})
      .filter(row => (sectionId ? row.sectionIds.includes(sectionId) : row.userId === userId))
      .filter(({availabilityDate}) => from <= availabilityDate && availabilityDate <= to)
      .map(availabilityReply);
  },
  'POST /day-availabilities': call => {
    const {demo, organisationId, userId} = call;
    const {availabilityRange, availabilityDates, sectionIds} = call.body as unknown as NewAvailability;
    return availabilityDates.map(availabilityDate => {
      // Worked out for each date separately, so that each gets the clock offset that holds on that
      // day.
      const range = rangeOn(call, availabilityDate, availabilityRange);
      const row = {organisationId, userId, availabilityDate, availabilityRange: range, sectionIds};
      return availabilityReply(add(demo.dayAvailabilities, row));
    });
  },
  'PUT /day-availabilities/edit/:id': call => {
    const {availabilityRange, sectionIds} = call.body as unknown as AvailabilityChanges;
    const row = findOwn(call, call.demo.dayAvailabilities);
    // The date of the row stays; just the times and sections are replaced.
    const range = rangeOn(call, row.availabilityDate, availabilityRange);
    return availabilityReply(Object.assign(row, {availabilityRange: range, sectionIds}));
  },
  'DELETE /day-availabilities/destroy/:id': call => {
    const {id} = findOwn(call, call.demo.dayAvailabilities);
    call.demo.dayAvailabilities.delete(id);
    return id;
  },
};
