import {
  entitySlice,
  firstReceived,
  mergeFields,
  receivedRecords,
  when,
  type Entities,
  type ListState,
} from '@/core/entitySlice';
import {shiftsSchemaKey, type Shift} from '@/model/shift';
import {weeksSchemaKey, type Week} from '@/model/week';
import {
  createAssignShiftAppTourShift,
  createAssignShiftAppTourWeek,
  createFixedCicoAppTourShift,
  createFixedCicoAppTourWeek,
  createScheduledCicoAppTourShift,
  createScheduledCicoAppTourWeek,
  deleteAssignShiftAppTourWeek,
  deleteFixedCicoAppTourWeek,
  deleteScheduledCicoAppTourWeek,
} from '@/store/onboarding/actions';
import {
  createShift,
  createShiftBasedSchedule,
  createWeek,
  deleteWeekFamily,
  directAssignShift,
  fetchShifts,
  fetchShiftsLegacy,
  fetchWeeksFamily,
  forgetWeek,
  publishWeek,
  showWeekFamily,
  showWeekV3,
  unpublishWeek,
} from '../actions';
import {fetchClockableShiftSlot} from '../shifts/shiftSlotActions';

interface WeeksState extends ListState<Week> {
  readonly isUpdating: boolean;
  /** The week that was created last; an empty record means none. */
  readonly newWeek: Partial<Week>;
}

const families = [
  createWeek,
  fetchWeeksFamily,
  showWeekFamily,
  publishWeek,
  deleteWeekFamily,
  showWeekV3,
  unpublishWeek,
];
const creations = [
  createWeek.success,
  createScheduledCicoAppTourWeek,
  createFixedCicoAppTourWeek,
  createAssignShiftAppTourWeek,
];
const deletions = [
  deleteWeekFamily.success,
  forgetWeek,
  deleteScheduledCicoAppTourWeek,
  deleteFixedCicoAppTourWeek,
  deleteAssignShiftAppTourWeek,
];
const newShifts = [
  createShift.success,
  createScheduledCicoAppTourShift,
  createFixedCicoAppTourShift,
  createAssignShiftAppTourShift,
];

/** A new shift joins the list that its week keeps. */
const adoptShifts = (state: WeeksState, reply: Entities) =>
  Object.values(receivedRecords<Shift>(reply, shiftsSchemaKey) ?? {}).reduce((next, {id, weekId}) => {
    const week = next.list[weekId];
    return week && !week.Shifts?.includes(id)
      ? mergeFields(next, {...week, Shifts: [...(week.Shifts ?? []), id]})
      : next;
  }, state);

export const Weeks = entitySlice<Week, WeeksState>(weeksSchemaKey, {
  initial: {isUpdating: false, newWeek: {}},
  merge: [
    ...creations,
    fetchWeeksFamily.success,
    showWeekFamily.success,
    publishWeek.success,
    showWeekV3.success,
    unpublishWeek.success,
    fetchShiftsLegacy.success,
    fetchShifts.success,
    fetchClockableShiftSlot.success,
  ],
  remove: deletions,
  busy: {isUpdating: families},
  on: [
    when(creations, (_state, {payload}) => ({
      newWeek: firstReceived<Week>(payload, weeksSchemaKey) ?? {},
    })),
    when(newShifts, (state, {payload}) => adoptShifts(state, payload)),
    // a shift of another day is repeated for it
    when(directAssignShift.success, (state, {payload}) => adoptShifts(state, payload.assignedSlot)),
    // its epic makes the week without a request of its own
    when(createShiftBasedSchedule, () => ({isUpdating: true})),
    when(deletions, () => ({newWeek: {}})),
  ],
});
