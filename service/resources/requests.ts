/*
 * Lets managers ask staff to take shifts and lets staff answer. Requests are created by ask,
 * singly or for a whole week, and start as UNRESPONDED. An answer is stored on the request and
 * then handed to seatTaker, which may fill an open seat. The bulk request is for weeks not yet
 * published, whereas seats are filled here just in published ones.
 */
import type {RequestType} from '@/model/shiftRequest';
import type {ShiftRequestAnswer} from '@/store/schedule/employee/requests';
import type {Demo} from '../demo';
import type {StoredShiftRequest} from '../demo/attendance';
import {placeOf} from '../demo/staff';
import {add, where} from '../demo/table';
import {findOwn, findRow, forManagers, Refusal, type Call, type Resource} from '../resource';

/**
 * The shift, its seats and its week are looked up for each reply, so an answer that has just
 * filled a seat shows it.
 */
const requestReply = ({shifts, shiftSlots, weeks}: Demo, request: StoredShiftRequest) => {
  const shift = shifts.get(request.shiftId);
  const ShiftSlots = where(shiftSlots, {shiftId: request.shiftId}).map(({id, userId}) => ({id, userId}));
  return {...request, Shift: {...shift, ShiftSlots, Week: weeks.get(shift?.weekId ?? '')}};
};

/** Asks a person to take a shift, and returns the new request. There is none if the person has been asked before. */
const ask = ({demo, organisationId}: Call, shiftId: string, userId: string, type: RequestType) => {
  const sectionId = demo.shifts.get(shiftId)?.sectionId ?? '';
  // The type is part of the comparison, so a person can be asked about the same shift once for
  // each type. The empty list lets flatMap drop such repeats.
  if (where(demo.shiftRequests, {shiftId, userId, type}).length) return [];
  return [add(demo.shiftRequests, {organisationId, sectionId, shiftId, userId, type, availability: 'UNRESPONDED'})];
};

/** Whoever has taken a shift gets an open seat there, if the week is published. */
export const seatTaker = ({shifts, shiftSlots, weeks}: Demo, request: StoredShiftRequest) => {
  const {shiftId, userId, type, availability} = request;
  // A missing shift or week leads to undefined here, which counts as not published.
  const isPublished = weeks.get(shifts.get(shiftId)?.weekId ?? '')?.status === 'published';
  // Other types of request, and answers other than ACCEPTED, are just kept on the request.
  if (!isPublished || type !== 'alert' || availability !== 'ACCEPTED') return;
  const seats = where(shiftSlots, {shiftId});
  const open = seats.find(seat => !seat.userId);
  // Nobody gets two seats on one shift. If no seat is open, nothing changes and no error is
  // raised.
  if (open && !seats.some(seat => seat.userId === userId)) Object.assign(open, {userId, read: null});
};

/** Managers ask the staff to take shifts, and the staff answer. */
export const requests: Resource = {
  'GET /requests': ({demo, organisationId, userId}) =>
    where(demo.shiftRequests, {organisationId, userId}).map(request => requestReply(demo, request)),
  'PATCH /requests': (call: Call<{requests: ShiftRequestAnswer[]}>) =>
    call.body.requests.map(({id, availability}) => {
      const request = findOwn(call, call.demo.shiftRequests, id);
      // Looked up anew for each answer, so seats filled by earlier answers in the same call count.
      // A shift without seats counts as taken.
      const isTaken = where(call.demo.shiftSlots, {shiftId: request.shiftId}).every(({userId}) => userId);
      if (isTaken) throw new Refusal(400, 'This shift has been taken');
      Object.assign(request, {availability});
      // Has to follow the assignment, because it reads the answer from the request.
      seatTaker(call.demo, request);
      return requestReply(call.demo, request);
    }),

  'GET /requests/:id': forManagers(call =>
    where(call.demo.shiftRequests, {shiftId: findRow(call, call.demo.shifts).id}),
  ),
  'POST /requests': forManagers((call: Call<Pick<StoredShiftRequest, 'shiftId' | 'userId' | 'type'>>) => {
    const {shiftId, userId, type} = call.body;
    // Called for its check; the row itself is not needed.
    findRow(call, call.demo.shifts, shiftId);
    // Asking again returns the request that exists, so the manager gets a request either way.
    return ask(call, shiftId, userId, type)[0] ?? where(call.demo.shiftRequests, {shiftId, userId, type})[0];
  }),
  /** Asks all part-timers of the section about all shifts of a week. */
  'POST /requests/bulkCreate': forManagers((call: Call<{weekId: string}>) => {
    const {demo, organisationId} = call;
    const {id: weekId, sectionId, status} = findRow(call, demo.weeks, call.body.weekId);
    // Refused before any request is created.
    if (status === 'published') throw new Refusal(400, 'The week has been published');
    // The contract type is kept on the person's place in the organisation, so each member of the
    // section is looked up there.
    const partTimers = where(demo.sectionUsers, {sectionId})
      .map(({userId}) => userId)
      .filter(userId => placeOf(demo, organisationId, userId)?.contractType === 'parttime');
    // Five shifts and three part-timers give up to 15 requests. Pairs that were asked before are
    // skipped, so a repeated call returns just the new ones.
    return where(demo.shifts, {weekId}).flatMap(({id}) =>
      partTimers.flatMap(userId => ask(call, id, userId, 'normal')),
    );
  }),
};
