import moment from 'moment-timezone';
import type {DirectAssignment, ShiftCreation, ShiftFields} from '../../src/store/schedule/actions';
import {assign} from '../assignment';
import {detailOf, localDate, shiftReply, slotReply} from '../attendance';
import type {Demo} from '../demo';
import {addSlot, type Shift, type ShiftSlot} from '../demo/attendance';
import {add, where} from '../demo/table';
import {change, findRow, forManagers, isManager, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

const ofPerson = ({demo, organisationId}: Call, userId: string) =>
  where(demo.shiftSlots, {organisationId, userId}).flatMap(slot => {
    const shift = demo.shifts.get(slot.shiftId);
    const week = demo.weeks.get(shift?.weekId ?? '');
    return week?.status === 'published' ? [{...shift, Week: week, ShiftSlots: [slotReply(demo, slot)]}] : [];
  });

const directReply = (demo: Demo, slot: ShiftSlot) => {
  const shift = demo.shifts.get(slot.shiftId) as Shift;
  return {...slotReply(demo, slot), Shift: shiftReply(demo, shift)};
};

/** The shift as it takes place on another day. Where it does not yet, it is made. */
const equalShiftOn = ({demo, organisationId}: Call, shift: Shift, date: string): Shift => {
  const days = moment(date).diff(localDate(demo, organisationId, shift.timeStart), 'days');
  if (!days) return shift;
  const {timezone} = detailOf(demo, organisationId);
  const move = (time: string) => moment.tz(time, timezone).add(days, 'days').toISOString();
  const {id: _id, breakTimeStart, breakTimeEnd, ...fields} = shift;
  const {weekId, name, color} = fields;
  const moved = {timeStart: move(fields.timeStart), timeEnd: move(fields.timeEnd)};
  const [equal] = where(demo.shifts, {weekId, name, color, ...moved});
  const window = {
    breakTimeStart: breakTimeStart && move(breakTimeStart),
    breakTimeEnd: breakTimeEnd && move(breakTimeEnd),
  };
  return equal ?? add(demo.shifts, {...fields, ...moved, ...window});
};

const hasClocked = (demo: Demo, {id}: ShiftSlot) => where(demo.clockRecords, {shiftSlotId: id}).length > 0;

/** As many seats of each role as were asked for; nobody loses theirs. */
const fillRoles = (demo: Demo, shift: Shift, roles: ShiftFields['Roles']) => {
  const slots = where(demo.shiftSlots, {shiftId: shift.id});
  const seats = [...new Set([...roles.map(({id}) => id), ...slots.map(({roleId}) => roleId)])].map(roleId => ({
    roleId,
    wanted: roles.find(({id}) => id === roleId)?.count ?? 0,
    present: slots.filter(slot => slot.roleId === roleId),
  }));
  if (seats.some(({wanted, present}) => present.filter(({userId}) => userId).length > wanted)) {
    throw new Refusal(400, 'Remove the staff from this role first');
  }
  for (const {roleId, wanted, present} of seats) {
    const open = present.filter(({userId}) => !userId);
    open.slice(0, Math.max(0, present.length - wanted)).forEach(({id}) => demo.shiftSlots.delete(id));
    for (let missing = wanted - present.length; missing > 0; missing--) addSlot(demo, shift, {roleId});
  }
};

const readFields = ({Roles: _seats, breakTime, ...fields}: Partial<ShiftFields>): Partial<Shift> => ({
  ...(fields as Partial<Shift>),
  ...(breakTime != null && {breakTime: Number(breakTime)}),
});
const demandOrder = ({timeStart, timeEnd}: Pick<Shift, 'timeStart' | 'timeEnd'>) => {
  if (!(Date.parse(timeStart) < Date.parse(timeEnd))) throw new Refusal(400, 'A shift has to end after it starts');
};

export const shifts: Resource = {
  /** Somebody's published shifts; else those of the organisation, or of one section, that begin in a range. */
  'GET /v2/shifts': call => {
    const {demo, userId, accessLevel, query} = call;
    const {start = '', end = '9999', sectionId, allSections} = query;
    const isOwn = query.userId ? query.userId === userId : !query.start;
    if (!isOwn && !isManager(call) && (query.userId || accessLevel !== 'supervisor')) {
      throw new Refusal(403, 'Only managers can see this');
    }
    if (isOwn || query.userId) return ofPerson(call, query.userId ?? userId);
    return ofOrganisation(call, demo.shifts)
      .filter(shift => allSections === 'true' || shift.sectionId === sectionId)
      .filter(({timeStart}) => start <= timeStart && timeStart <= end)
      .map(shift => shiftReply(demo, shift));
  },
  /** What the staff of a section work in other ones, by day. */
  'GET /other-sections-shifts/:id': forManagers(call => {
    const {demo, organisationId, query} = call;
    const {id: sectionId} = findRow(call, demo.sections);
    const staff = where(demo.sectionUsers, {sectionId}).map(({userId}) => userId);
    const {start = '', end = '9999'} = query;
    return ofOrganisation(call, demo.shifts)
      .filter(shift => shift.sectionId !== sectionId)
      .filter(({id}) => where(demo.shiftSlots, {shiftId: id}).some(({userId}) => userId && staff.includes(userId)))
      .filter(({timeStart}) => {
        const day = localDate(demo, organisationId, timeStart);
        return start <= day && day <= end;
      })
      .map(shift => shiftReply(demo, shift));
  }),
  'POST /v2/shifts': forManagers((call: Call<ShiftCreation & Record<string, unknown>>) => {
    const {demo, organisationId, body} = call;
    const {id: weekId} = findRow(call, demo.weeks, body.weekId);
    const {id: sectionId, attendanceMethod} = findRow(call, demo.sections, body.sectionId);
    demandOrder(body);
    if (!body.Roles.some(({count}) => count > 0)) throw new Refusal(400, 'A shift needs at least one role');
    const shift: Shift = add(demo.shifts, {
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
    } as Shift);
    fillRoles(demo, shift, body.Roles);
    return shiftReply(demo, shift);
  }),
  /** The seats keep their distance from the shift's start and end. */
  'PUT /v2/shifts/:id': forManagers((call: Call<Partial<ShiftFields> & Record<string, unknown>>) => {
    const {demo, body} = call;
    const shift = findRow(call, demo.shifts);
    const {timeStart, timeEnd} = shift;
    demandOrder({timeStart, timeEnd, ...body});
    if (body.Roles) fillRoles(demo, shift, body.Roles);
    change(
      shift,
      readFields(body),
      ...(['timeStart', 'timeEnd', 'breakTime', 'breakTimeStart', 'breakTimeEnd', 'name', 'color'] as const),
      'shiftCategoryId',
    );
    for (const slot of where(demo.shiftSlots, {shiftId: shift.id})) {
      const shifted = (time: string, from: string, to: string) => moment(time).add(moment(to).diff(from)).toISOString();
      slot.timeStart = shifted(slot.timeStart, timeStart, shift.timeStart);
      slot.timeEnd = shifted(slot.timeEnd, timeEnd, shift.timeEnd);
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
    slots.forEach(({id}) => demo.shiftSlots.delete(id));
    where(demo.shiftRequests, {shiftId: shift.id}).forEach(({id}) => demo.shiftRequests.delete(id));
    demo.shifts.delete(shift.id);
    return {id: shift.id};
  }),
  /** Takes an open seat of the role that day, or one more. Whoever sits elsewhere in the shift moves. */
  'POST /shifts/direct-assign': forManagers((call: Call<DirectAssignment & Record<string, unknown>>) => {
    const {demo, body} = call;
    const {roleId, userId} = body;
    const shift = equalShiftOn(call, findRow(call, demo.shifts, body.shiftId), body.date);
    const slots = where(demo.shiftSlots, {shiftId: shift.id});
    const former = slots.find(slot => slot.userId === userId);
    const open = slots.find(slot => !slot.userId && slot.roleId === roleId);
    const slot = open ?? addSlot(demo, shift, {roleId: findRow(call, demo.roles, roleId).id});
    try {
      assign(call, slot);
    } catch (error) {
      if (!open) demo.shiftSlots.delete(slot.id);
      throw error;
    }
    if (former) former.userId = null;
    return {
      assignedSlot: directReply(demo, slot),
      unassignedSlot: former ? directReply(demo, former) : null,
    };
  }),
  'GET /shift-categories': call => ofOrganisation(call, call.demo.shiftCategories),
};
