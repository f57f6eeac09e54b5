/*
 * Serves shifts together with their slots: listing, making, changing, deleting and directly
 * assigning them. Slots are rows of their own, tied to a shift by its id, so a handler that
 * changes a shift must bring its slots in line too. Seats per role are settled in one helper,
 * while seating a person is left to the functions of the slot endpoints. Changing and deleting
 * make their refusals before the first write, so a refused request leaves shift and slots as they
 * were.
 */
import moment from 'moment-timezone';
import type {DirectAssignment, ShiftCreation, ShiftFields} from '@/store/schedule/actions';
import {detailOf, localDate, shiftReply, slotReply} from '../attendanceReplies';
import type {Demo} from '../demo';
import {addSlot, type StoredShift, type StoredSlot} from '../demo/attendance';
import {add, removeWhere, where} from '../demo/table';
import {
  change,
  demandManager,
  findRow,
  forManagers,
  ofOrganisation,
  Refusal,
  type Call,
  type Resource,
} from '../resource';
import {assign, assignNewSlot} from './shiftSlots';

/** A person's slots in published weeks, each inside its shift. */
const ofPerson = ({demo, organisationId}: Call, userId: string) =>
  where(demo.shiftSlots, {organisationId, userId}).flatMap(slot => {
    // A slot whose shift or week cannot be found is dropped by the same test as one in an
    // unpublished week. Somebody with two slots in a shift gets that shift twice, with one slot
    // each.
    const shift = demo.shifts.get(slot.shiftId);
    const week = demo.weeks.get(shift?.weekId ?? '');
    return week?.status === 'published' ? [{...shift, Week: week, ShiftSlots: [slotReply(demo, slot)]}] : [];
  });

const directReply = (demo: Demo, slot: StoredSlot) => {
  const shift = demo.shifts.get(slot.shiftId) as StoredShift;
  return {...slotReply(demo, slot), Shift: shiftReply(demo, shift)};
};

/** Finds the same shift on another day, or makes it there. */
const equalShiftOn = ({demo, organisationId}: Call, shift: StoredShift, date: string): StoredShift => {
  // Whole days between two local dates: from 16 to 18 March gives 2, and an earlier date gives a
  // negative number.
  const days = moment(date).diff(localDate(demo, organisationId, shift.timeStart), 'days');
  if (!days) return shift;
  const {timezone} = detailOf(demo, organisationId);
  // Days are added in the organisation's timezone, so a shift that starts at 09:00 still does
  // after a change to or from summer time. Adding multiples of 24 hours would move it by an hour.
  const move = (time: string) => moment.tz(time, timezone).add(days, 'days').toISOString();
  // The id stays behind so that the copy is not stored under the old one. The break times are
  // taken out because they may be null and need their own treatment.
  const {id: _id, breakTimeStart, breakTimeEnd, ...fields} = shift;
  const {weekId, name, color} = fields;
  const moved = {timeStart: move(fields.timeStart), timeEnd: move(fields.timeEnd)};
  // Week, name, colour, start and end decide whether a shift is the same; the break does not.
  const [equal] = where(demo.shifts, {weekId, name, color, ...moved});
  const window = {
    breakTimeStart: breakTimeStart && move(breakTimeStart),
    breakTimeEnd: breakTimeEnd && move(breakTimeEnd),
  };
  // A shift that is made here has no slots yet, so the caller has to add the seat it needs.
  return equal ?? add(demo.shifts, {...fields, ...moved, ...window});
};

const hasClocked = (demo: Demo, {id}: StoredSlot) => where(demo.clockRecords, {shiftSlotId: id}).length > 0;

/** Adds and removes open slots until each role has as many as were asked for. Taken slots stay. */
const fillRoles = (demo: Demo, shift: StoredShift, roles: ShiftFields['Roles']) => {
  const slots = where(demo.shiftSlots, {shiftId: shift.id});
  // Roles come from the request and from the existing slots, each once. A role that the request
  // leaves out is wanted zero times, so its open slots disappear.
  const seats = [...new Set([...roles.map(({id}) => id), ...slots.map(({roleId}) => roleId)])].map(roleId => ({
    roleId,
    wanted: roles.find(({id}) => id === roleId)?.count ?? 0,
    present: slots.filter(slot => slot.roleId === roleId),
  }));
  // Every role is checked before any slot is touched, so a refusal changes nothing. Two seated
  // baristas with one wanted are refused.
  if (seats.some(({wanted, present}) => present.filter(({userId}) => userId).length > wanted)) {
    throw new Refusal(400, 'Remove the staff from this role first');
  }
  for (const {roleId, wanted, present} of seats) {
    const open = present.filter(({userId}) => !userId);
    // With four slots present, one of them taken, and two wanted, two open ones go. The check
    // above ensures that enough open slots exist to cover the surplus.
    open.slice(0, Math.max(0, present.length - wanted)).forEach(({id}) => demo.shiftSlots.delete(id));
    // With three wanted and one present, two are added; when there is a surplus the number is
    // negative and the loop does not run.
    for (let missing = wanted - present.length; missing > 0; missing--) addSlot(demo, shift, {roleId});
  }
};

/**
 * The two lists name what an update may change. Section and week are not among them.
 */
const TIMES = ['timeStart', 'timeEnd', 'breakTime', 'breakTimeStart', 'breakTimeEnd'] as const;
const LOOKS = ['name', 'color', 'shiftCategoryId'] as const;
/**
 * Roles become slots and are not stored on the shift. The break arrives as text, so '30' becomes
 * 30; a missing or null break is left out, which lets the default of 0 for a new shift stand.
 */
const readFields = ({Roles: _seats, breakTime, ...fields}: Partial<ShiftFields>): Partial<StoredShift> => ({
  ...(fields as Partial<StoredShift>),
  ...(breakTime != null && {breakTime: Number(breakTime)}),
});
const demandOrder = ({timeStart, timeEnd}: Pick<StoredShift, 'timeStart' | 'timeEnd'>) => {
  // The comparison is negated so that unreadable dates are refused as well: they parse to NaN, and
  // every comparison with NaN is false. Equal times are refused too.
  if (!(Date.parse(timeStart) < Date.parse(timeEnd))) throw new Refusal(400, 'A shift has to end after it starts');
};

export const shifts: Resource = {
  /** The published shifts of one person, or all shifts that begin in a range, in one section or everywhere. */
  'GET /v2/shifts': call => {
    const {demo, userId, accessLevel, query} = call;
    const {start = '', end = '9999', sectionId, allSections} = query;
    // A named person decides this alone; with no name, leaving out the start means one's own
    // shifts. So a query with only a start asks for the range list.
    const isOwn = query.userId ? query.userId === userId : !query.start;
    // Supervisors get the range list without being managers, but not the shifts of another named
    // person.
    const isForSupervisors = !query.userId && accessLevel === 'supervisor';
    if (!isOwn && !isForSupervisors) demandManager(call, 'Only managers can see this');
    if (isOwn || query.userId) return ofPerson(call, query.userId ?? userId);
    return ofOrganisation(call, demo.shifts)
      .filter(shift => allSections === 'true' || shift.sectionId === sectionId)
      .filter(({timeStart}) => start <= timeStart && timeStart <= end)
      .map(shift => shiftReply(demo, shift));
  },
  /** The shifts of a section's staff in other sections. */
  'GET /other-sections-shifts/:id': forManagers(call => {
    const {demo, organisationId, query} = call;
    const {id: sectionId} = findRow(call, demo.sections);
    const staff = where(demo.sectionUsers, {sectionId}).map(({userId}) => userId);
    const {start = '', end = '9999'} = query;
    return ofOrganisation(call, demo.shifts)
      .filter(shift => shift.sectionId !== sectionId)
      .filter(({id}) => where(demo.shiftSlots, {shiftId: id}).some(({userId}) => userId && staff.includes(userId)))
      .filter(({timeStart}) => {
        // The range is compared with local days here, not with timestamps. In a zone at UTC+8, a
        // start at 23:00Z on 15 March counts for 16 March.
        const day = localDate(demo, organisationId, timeStart);
        return start <= day && day <= end;
      })
      .map(shift => shiftReply(demo, shift));
  }),
  'POST /v2/shifts': forManagers((call: Call<ShiftCreation>) => {
    const {demo, organisationId, body} = call;
    const {id: weekId} = findRow(call, demo.weeks, body.weekId);
    const {id: sectionId, attendanceMethod} = findRow(call, demo.sections, body.sectionId);
    demandOrder(body);
    // A list in which every count is zero is refused like an empty one.
    if (!body.Roles.some(({count}) => count > 0)) throw new Refusal(400, 'A shift needs at least one role');
    // The order of the parts matters: defaults first, then the request, then the values from the
    // caller and the rows found, which the request therefore cannot override.
    const shift: StoredShift = add(demo.shifts, {
      name: '',
      color: '94E0E3',
      breakTime: 0,
      breakTimeStart: null,
      breakTimeEnd: null,
      shiftCategoryId: null,
      ...readFields(body),
      organisationId,
      weekId,
      sectionId,
      attendanceMethod,
    } as StoredShift);
    fillRoles(demo, shift, body.Roles);
    return shiftReply(demo, shift);
  }),
  /** When the shift moves, its slots keep their distance from its start and end. */
  'PUT /v2/shifts/:id': forManagers((call: Call<Partial<ShiftFields>>) => {
    const {demo, body} = call;
    const shift = findRow(call, demo.shifts);
    // The old times are kept because the update overwrites them in the same object, and the slots
    // move by the difference.
    const {timeStart, timeEnd} = shift;
    // The request is laid over the stored times, so a new start alone is still checked against the
    // stored end.
    demandOrder({timeStart, timeEnd, ...body});
    // Comes before the update because it can refuse. Slots that it adds pass through the loop
    // below like the older ones.
    if (body.Roles) fillRoles(demo, shift, body.Roles);
    change(shift, readFields(body), ...TIMES, ...LOOKS);
    for (const slot of where(demo.shiftSlots, {shiftId: shift.id})) {
      // If the shift's start moves from 01:00 to 03:00, a slot that starts at 01:15 moves to
      // 03:15. Start and end each move by their own difference.
      const shifted = (time: string, from: string, to: string) => moment(time).add(moment(to).diff(from)).toISOString();
      slot.timeStart = shifted(slot.timeStart, timeStart, shift.timeStart);
      slot.timeEnd = shifted(slot.timeEnd, timeEnd, shift.timeEnd);
      // Break times are copied as they are, with no distance kept.
      slot.breakTimeStart = shift.breakTimeStart;
      slot.breakTimeEnd = shift.breakTimeEnd;
    }
    return shiftReply(demo, shift);
  }),
  'DELETE /v2/shifts/:id': forManagers(call => {
    const {demo} = call;
    const shift = findRow(call, demo.shifts);
    const slots = where(demo.shiftSlots, {shiftId: shift.id});
    if (slots.some(slot => hasClocked(demo, slot))) throw new Refusal(400, 'Staff have clocked in for this shift');
    removeWhere(demo.shiftSlots, {shiftId: shift.id});
    removeWhere(demo.shiftRequests, {shiftId: shift.id});
    demo.shifts.delete(shift.id);
    return {id: shift.id};
  }),
  /** Gives a person an open or a new slot of the role on that day, in place of a former slot in the shift. */
  'POST /shifts/direct-assign': forManagers((call: Call<DirectAssignment>) => {
    const {demo, body} = call;
    const {roleId, userId} = body;
    const shift = equalShiftOn(call, findRow(call, demo.shifts, body.shiftId), body.date);
    const slots = where(demo.shiftSlots, {shiftId: shift.id});
    // Looked up before the assignment; afterwards the search could find the newly filled slot
    // instead.
    const former = slots.find(slot => slot.userId === userId);
    const open = slots.find(slot => !slot.userId && slot.roleId === roleId);
    const slot = open ? assign(call, open) : assignNewSlot(call, shift, findRow(call, demo.roles, roleId).id);
    // Emptied only once the assignment has succeeded, so a refused person keeps the old seat.
    if (former) former.userId = null;
    return {
      assignedSlot: directReply(demo, slot),
      unassignedSlot: former ? directReply(demo, former) : null,
    };
  }),
  'GET /shift-categories': call => ofOrganisation(call, call.demo.shiftCategories),
};
