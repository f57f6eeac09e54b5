import {
  entitySlice,
  mergeFields,
  receivedRecords,
  toEach,
  type ListState,
  type ReceivedAction,
} from '@/core/entitySlice';
import {firstValue} from '@/core/values';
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
  deleteWeek,
  directAssignShift,
  fetchShifts,
  fetchShiftsLegacy,
  fetchWeeks,
  forgetWeek,
  publishWeek,
  showWeek,
  showWeekV3,
  unpublishWeek,
  type DirectAssigned,
} from '../actions';
import {fetchClockableShiftSlot} from '../shifts/shiftSlotActions';

interface WeeksState extends ListState<Week> {
  readonly isUpdating: boolean;
  /** The week that was created last; an empty record means none. */
  readonly newWeek: Partial<Week>;
}

const families = [createWeek, fetchWeeks, showWeek, publishWeek, deleteWeek, showWeekV3, unpublishWeek];
const creations = [
  createWeek.success,
  createScheduledCicoAppTourWeek,
  createFixedCicoAppTourWeek,
  createAssignShiftAppTourWeek,
];
const deletions = [
  deleteWeek.success,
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

const remember = (state: WeeksState, action: ReceivedAction): WeeksState => ({
  ...state,
  newWeek: firstValue(receivedRecords<Week>(action, weeksSchemaKey)) ?? {},
});

/** A new shift joins the list that its week keeps. */
const adoptShifts = (state: WeeksState, action: ReceivedAction) =>
  Object.values(receivedRecords<Shift>(action, shiftsSchemaKey) ?? {}).reduce((next, {id, weekId}) => {
    const week = next.list[weekId];
    return week && !week.Shifts?.includes(id)
      ? mergeFields(next, {...week, Shifts: [...(week.Shifts ?? []), id]})
      : next;
  }, state);

export const Weeks = entitySlice<Week, WeeksState>(weeksSchemaKey, {
  initial: {isUpdating: false, newWeek: {}},
  merge: [
    ...creations,
    fetchWeeks.success,
    showWeek.success,
    publishWeek.success,
    showWeekV3.success,
    unpublishWeek.success,
    fetchShiftsLegacy.success,
    fetchShifts.success,
    fetchClockableShiftSlot.success,
  ],
  remove: deletions,
  busy: {isUpdating: families},
  on: {
    ...toEach(creations, remember),
    ...toEach(newShifts, adoptShifts),
    // a shift of another day is repeated for it
    [directAssignShift.success.type]: (state, {payload}: ReceivedAction<DirectAssigned>) =>
      adoptShifts(state, {type: directAssignShift.success.type, payload: payload.assignedSlot}),
    // its epic makes the week without a request of its own
    [createShiftBasedSchedule.type]: state => ({...state, isUpdating: true}),
    ...toEach(deletions, (state: WeeksState) => ({...state, newWeek: {}})),
  },
});
