/*
 * Lists, creates, copies, publishes and deletes the weekly schedules of a section. A week owns
 * shifts, and a shift owns slots, which are the seats; copying and deleting walk down that chain.
 * Starts are dates written year first, so they are compared and sorted as text. Handlers that
 * change something are open to managers only, and refuse before they have stored or removed
 * anything.
 */
import moment from 'moment-timezone';
import type {WeekCreation} from '@/store/schedule/actions';
import {detailOf, weekReply} from '../attendanceReplies';
import {addSlot, addWeek, weekId, type StoredSlot, type StoredWeek} from '../demo/attendance';
import {placeOf} from '../demo/staff';
import {add, removeWhere, where} from '../demo/table';
import {findRow, forManagers, Refusal, type Call, type Resource} from '../resource';
import {seatTaker} from './requests';

const PAGE_SIZE = 5;

const TIMES = ['timeStart', 'timeEnd', 'breakTimeStart', 'breakTimeEnd'] as const;
type Times = Pick<StoredSlot, (typeof TIMES)[number]>;

const ofSection = ({demo, organisationId}: Call, sectionId?: string) =>
  where(demo.weeks, {organisationId, sectionId}).sort((one, other) => one.start.localeCompare(other.start));

const copyShifts = ({demo, organisationId, body}: Call<WeekCreation>, from: StoredWeek, to: StoredWeek) => {
  const {timezone} = detailOf(demo, organisationId);
  // From 2024-03-04 to 2024-03-18 this is 14, and every time of the copied week moves by as many
  // calendar days.
  const days = moment(to.start).diff(from.start, 'days');
  // a shift stays at its hour, also over a change of the clocks
  const move = (time: string | null) => time && moment.tz(time, timezone).add(days, 'days').toISOString();
  // A break that is null stays null.
  const moved = (span: Times) => Object.fromEntries(TIMES.map(field => [field, move(span[field])])) as Times;
  // Without a setting, or with one not named here, every seat of the copy is open.
  const keepsSeat = (userId: string) =>
    body.cloneAssignedSlotSetting === 'ALL' ||
    (body.cloneAssignedSlotSetting === 'FULLTIME_ONLY' &&
      placeOf(demo, organisationId, userId)?.contractType === 'fulltime');
  // The old id is left out, so that the copy does not carry the id of its source.
  for (const {id, ...shift} of where(demo.shifts, {weekId: from.id})) {
    const copy = add(demo.shifts, {...shift, ...moved(shift), weekId: to.id});
    for (const {roleId, userId, breakOverride, ...slot} of where(demo.shiftSlots, {shiftId: id})) {
      // Only the four times, the role, the break override and perhaps the user go over; the slot's
      // own id and its clock records stay behind.
      addSlot(demo, copy, {...moved(slot), roleId, breakOverride, userId: userId && keepsSeat(userId) ? userId : null});
    }
  }
};

const setStatus = (status: StoredWeek['status']) =>
  forManagers(call => {
    const {demo} = call;
    // The status changes before the requests are gone through, so seatTaker meets the week in its
    // new state. This is how an accepted request becomes a seat on publishing.
    const week = Object.assign(findRow(call, demo.weeks), {status});
    for (const {id: shiftId} of where(demo.shifts, {weekId: week.id})) {
      where(demo.shiftRequests, {shiftId}).forEach(request => seatTaker(demo, request));
    }
    return weekReply(demo, week);
  });

/** Each week of a section has a schedule. */
export const weeks: Resource = {
  'GET /v3/weeks/:id': call => {
    // The id in this path is that of a section. Both bounds are inclusive, and the defaults sort
    // before and after any date in use.
    const {start = '', end = '9999'} = call.query;
    return ofSection(call, call.parameters.id)
      .filter(week => start <= week.start && week.start <= end)
      .map(week => weekReply(call.demo, week));
  },
  'GET /v2/weeks/:id': call => weekReply(call.demo, findRow(call, call.demo.weeks)),
  /** A page of weeks: those from a date on, or those up to it with the latest first. */
  'GET /v2/weeks': call => {
    const {sectionId, from = '', ascending} = call.query;
    const all = ofSection(call, sectionId);
    const left =
      ascending === 'true' ? all.filter(({start}) => start >= from) : all.filter(({start}) => start <= from).reverse();
    // The sixth week's start is given as next. Sent back as from, it opens the following page,
    // because both filters include their bound.
    return {
      data: left.slice(0, PAGE_SIZE).map(week => weekReply(call.demo, week)),
      next: left[PAGE_SIZE]?.start ?? null,
    };
  },
  'POST /v2/weeks': forManagers((call: Call<WeekCreation>) => {
    const {demo, organisationId, body} = call;
    const {start, sectionId, cloneWeekId} = body;
    const place = {organisationId, sectionId: findRow(call, demo.sections, sectionId).id, start};
    if (demo.weeks.has(weekId(place))) throw new Refusal(400, 'This week already has a schedule');
    // The source is looked up before addWeek, so that a refusal here leaves no empty week behind.
    const copied = cloneWeekId ? findRow(call, demo.weeks, cloneWeekId) : undefined;
    const week = addWeek(demo, {...place, status: 'assigning'});
    if (copied) copyShifts(call, copied, week);
    return weekReply(demo, week);
  }),
  'POST /v2/weeks/publish/:id': setStatus('published'),
  'POST /weeks/unpublish/:id': setStatus('assigning'),
  'DELETE /v2/weeks/:id': forManagers(call => {
    const {demo} = call;
    const week = findRow(call, demo.weeks);
    const shifts = where(demo.shifts, {weekId: week.id});
    const slots = shifts.flatMap(({id}) => where(demo.shiftSlots, {shiftId: id}));
    // One clock record on any seat keeps the whole week, so this check comes before the first
    // removal.
    if (slots.some(({id}) => where(demo.clockRecords, {shiftSlotId: id}).length)) {
      throw new Refusal(400, 'Staff have clocked in during this week', {code: 'WEEK-1'});
    }
    shifts.forEach(({id}) => removeWhere(demo.shiftSlots, {shiftId: id}));
    removeWhere(demo.shifts, {weekId: week.id});
    demo.weeks.delete(week.id);
    return {id: week.id};
  }),
};
