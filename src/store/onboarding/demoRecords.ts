import {getCurrWeekStart, getDateKey, momentutc} from '@/core/dates';
import {CLOCK_RECORD_TYPES, clockRecordsSchemaKey, type ClockRecord} from '@/model/clockRecord';
import {rolesSchemaKey, type Role} from '@/model/role';
import {AttendanceMethods} from '@/model/section';
import {SHIFT_COLOR, shiftsSchemaKey, type Shift} from '@/model/shift';
import {shiftRecordsSchemaKey, type ShiftRecord} from '@/model/shiftRecord';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {WEEK_STATUS, weeksSchemaKey, type Week} from '@/model/week';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';
import type {DemoIds} from './actions';

// The records that the guided tours show. They look like the service's, but only the store ever holds them.

type Given<Entity, Fields extends keyof Entity> = Pick<Entity, Fields> & Partial<Entity>;
const now = () => momentutc().toISOString();

const createTourWeek = (fields: Given<Week, 'id' | 'sectionId' | 'start'>): Week => ({
  status: WEEK_STATUS.PUBLISHED,
  ...fields,
});
const createTourRole = (fields: Given<Role, 'id'>): Role => ({name: 'Staff', ...fields});
const createTourShift = (fields: Given<Shift, 'id' | 'weekId'>): Shift => ({
  timeStart: now(),
  timeEnd: momentutc().add(3, 'hours').toISOString(),
  color: SHIFT_COLOR.WATERLEAF,
  name: 'Scheduling App Tour Shift 1',
  breakTime: 0,
  attendanceMethod: AttendanceMethods.SCHEDULE,
  ...fields,
});
const createTourShiftSlot = (fields: Given<ShiftSlot, 'id' | 'shiftId' | 'roleId'>): ShiftSlot => ({
  userId: null,
  ...fields,
});
const createTourShiftRecord = (fields: Given<ShiftRecord, 'id' | 'shiftSlotId'>): ShiftRecord => ({
  breakDuration: 0,
  clockedBreakDuration: 0,
  acknowledgedAt: now(),
  BreakRecords: [],
  ...fields,
});
const createTourClockRecord = (fields: Given<ClockRecord, 'id'>): ClockRecord => ({
  recordType: CLOCK_RECORD_TYPES.CLOCK_IN,
  time: now(),
  createdAt: now(),
  ...fields,
});

const byId = <Entity extends {id: string}>(record: Entity) => ({[record.id]: record});

interface DemoFields {
  week?: Partial<Week>;
  shift?: Partial<Shift>;
  /** Gets a demo role unless it names another. */
  slot?: Partial<ShiftSlot>;
}

/**
 * Returns the records of a tour in the current section. `plan` holds a shift of this week that begins now, and its slot.
 * The slot is the signed-in user's unless `fields` names another. `clockIn` holds what a clock-in to the shift adds.
 */
export const createDemo = (state: RootState, ids: DemoIds, fields: DemoFields = {}) => {
  const place = {organisationId: sltCurrOrgId(state) ?? undefined, sectionId: sltCurrentSectionId(state)};
  const userId = sltCurrUserId(state) ?? '';
  const start = getDateKey(getCurrWeekStart(makeOrgMomenttz(state)));
  const week = createTourWeek({id: ids.week, ...place, start, Shifts: [ids.shift], ...fields.week});
  const shift = createTourShift({
    id: ids.shift,
    ...place,
    weekId: ids.week,
    ShiftSlots: [ids.shiftSlot],
    ...fields.shift,
  });
  const {timeStart, timeEnd} = shift;
  const slot = createTourShiftSlot({
    id: ids.shiftSlot,
    ...place,
    shiftId: ids.shift,
    roleId: ids.role,
    userId,
    timeStart,
    timeEnd,
    ShiftRecord: ids.shiftRecord,
    // this record is added by the clock-in
    ClockRecords: [ids.clockRecord],
    ...fields.slot,
  });
  const role = createTourRole({id: ids.role, organisationId: place.organisationId});
  const record = createTourShiftRecord({
    id: ids.shiftRecord,
    organisationId: place.organisationId,
    shiftSlotId: ids.shiftSlot,
  });
  const clockIn = createTourClockRecord({
    id: ids.clockRecord,
    sectionId: place.sectionId,
    shiftSlotId: ids.shiftSlot,
    createdBy: userId,
  });
  return {
    plan: {
      [weeksSchemaKey]: byId(week),
      [shiftsSchemaKey]: byId(shift),
      [shiftSlotsSchemaKey]: byId(slot),
      [shiftRecordsSchemaKey]: byId(record),
      ...(slot.roleId === ids.role && {[rolesSchemaKey]: byId(role)}),
    },
    clockIn: {
      [clockRecordsSchemaKey]: byId(clockIn),
      [shiftRecordsSchemaKey]: byId({...record, clockInId: clockIn.id, ClockInRecord: clockIn}),
    },
  };
};
