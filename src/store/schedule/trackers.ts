import {isAnyOf} from '@reduxjs/toolkit';
import {combineEpics} from 'redux-observable';
import {track} from '@/core/analytics';
import {mondayOf} from '@/core/dates';
import {firstReceived, type Entities} from '@/core/entitySlice';
import {dayAvailabilitiesSchemaKey, type DayAvailability} from '@/model/dayAvailability';
import {shiftsSchemaKey, type Shift} from '@/model/shift';
import {requestsSchemaKey} from '@/model/shiftRequest';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {weeksSchemaKey, type Week} from '@/model/week';
import {sltIsEligibleForAssignShiftAppTour} from '@/store/onboarding/selectors';
import {sltOrgAndSectionProperties} from '@/store/profile/selectors';
import type {RootState} from '@/store/rootReducer';
import {allSection, sltCurrentSection} from '@/store/sections/sectionSelectors';
import {getFirstNameFromId, getRolesByIds} from '@/store/team/selectors';
import {tracker} from '@/store/tracking/tracker';
import * as actions from './actions';
import {assignShiftSlotFamily, unassignShiftSlotFamily, updateShiftSlotFamily} from './shifts/shiftSlotActions';
import {weekDetailActions} from './weeks/weekDetail';
import {sltWeekFromId} from './weeks/weekSelectors';

const tell = (event: string, state: RootState, details: object) =>
  track(event, {...details, ...sltOrgAndSectionProperties(state)});

// Weeks

const weekTrackers = combineEpics(
  tracker(actions.cloneWeekSuccess.match, ({payload}, state) => {
    const {cloneWithFullTimers, clonedWeekStart: weekStartFrom, newWeekStart: weekStart} = payload;
    tell('Schedule Copied', state, {cloneWithFullTimers, weekStartFrom, weekStart});
  }),
  tracker(actions.createWeek.success.match, ({payload}, state) =>
    tell('Schedule Created', state, {weekStart: firstReceived<Week>(payload, weeksSchemaKey)?.start}),
  ),
  tracker(actions.deleteWeekFamily.success.match, ({payload}, state) => {
    const {start: weekStart, status: weekStatus}: Partial<Week> = payload;
    tell('Schedule Cleared', state, {weekStart, weekStatus});
  }),
  tracker(actions.publishWeek.success.match, ({payload, meta}, state) => {
    const week = firstReceived<Week>(payload, weeksSchemaKey);
    const isNewMobileSchedule = meta?.isNewMobileSchedule ?? false;
    if (week) tell('Schedule Published', state, {weekStart: week.start, isNewMobileSchedule});
  }),
  tracker(actions.bulkCreateRequests.success.match, ({payload, meta}, state) =>
    tell('Availability Requested', state, {
      requestsCreated: Object.keys(payload[requestsSchemaKey] ?? {}).length,
      weekStart: sltWeekFromId(state, {weekId: meta?.weekId ?? ''}).start,
    }),
  ),
);

// Filters, previews and exports

/** Holds only the list that has changed. */
interface ChangedFilter {
  userIds?: readonly string[];
  contractTypes?: readonly string[];
  roleIds?: readonly string[];
}

const viewTrackers = combineEpics(
  tracker(
    isAnyOf(
      weekDetailActions.updateFilterUser,
      weekDetailActions.updateFilterContractType,
      weekDetailActions.updateFilterRoles,
      weekDetailActions.resetFilter,
    ),
    ({payload}, state) => {
      const {contractTypes = [], userIds = [], roleIds = []}: ChangedFilter = payload ?? {};
      tell('Schedule Filtered', state, {
        contractTypes,
        filteredStaffNames: userIds.map(userId => getFirstNameFromId(state, {userId})),
        filteredStaffCount: userIds.length,
        filteredRoleNames: getRolesByIds(state, {roleIds}).map(({name}) => name),
        filteredRoleCount: roleIds.length,
      });
    },
  ),
  tracker(weekDetailActions.previewSchedule.match, ({meta}, state) =>
    tell('Schedule Previewed', state, {weekStart: sltWeekFromId(state, meta).start}),
  ),
  tracker(weekDetailActions.exportSchedule.match, ({meta: {id: weekId, withWorkHours, format}}, state) =>
    tell('Schedule Exported', state, {weekStart: sltWeekFromId(state, {weekId}).start, withWorkHours, format}),
  ),
);

// Shifts and their slots

const shiftEvent = (event: string, state: RootState, shift?: Partial<Shift>) => {
  if (!shift?.id) return;
  const {name, breakTime, color, timeStart, timeEnd, ShiftSlots = [], weekId = ''} = shift;
  const weekStart = sltWeekFromId(state, {weekId}).start;
  tell(event, state, {name, breakTime, color, timeStart, timeEnd, numOfSlots: ShiftSlots.length, weekStart});
};
const shiftTrackers = combineEpics(
  tracker(actions.createShift.success.match, ({payload}, state) =>
    shiftEvent('Shift Created', state, firstReceived<Shift>(payload, shiftsSchemaKey)),
  ),
  tracker(actions.deleteShiftFamily.success.match, ({meta}, state) => shiftEvent('Shift Deleted', state, meta?.shift)),
  tracker(actions.updateShiftFamily.success.match, ({payload}, state) =>
    shiftEvent('Shift Updated', state, firstReceived<Shift>(payload, shiftsSchemaKey)),
  ),
);

const slotIn = (entities: Entities) => firstReceived<ShiftSlot>(entities, shiftSlotsSchemaKey);
const describeSlot = (state: RootState, {userId, timeStart, timeEnd}: ShiftSlot) => ({
  assignedUser: getFirstNameFromId(state, {userId: userId ?? ''}),
  timeStart,
  timeEnd,
});

const slotTrackers = combineEpics(
  tracker(assignShiftSlotFamily.success.match, ({payload}, state) => {
    const slot = slotIn(payload);
    if (!slot) return;
    const {id, name: sectionNameTo} = sltCurrentSection(state);
    const details = describeSlot(state, slot);
    if (id === slot.sectionId || id === allSection.id) tell('Shift Slot Assigned', state, details);
    else tell('Shift Slot Pulled', state, {...details, assignedUserId: slot.userId, slotId: slot.id, sectionNameTo});
  }),
  tracker(unassignShiftSlotFamily.success.match, ({payload, meta}, state) => {
    const {timeStart, timeEnd}: Partial<ShiftSlot> = slotIn(payload) ?? {};
    const userId = meta?.unassignedUserId ?? '';
    tell('Shift Slot Unassigned', state, {assignedUser: getFirstNameFromId(state, {userId}), timeStart, timeEnd});
  }),
  // analytics don't get the note, which is private
  tracker(updateShiftSlotFamily.success.match, ({payload}, state) => {
    const slot = slotIn(payload);
    if (!slot) return;
    const {id: slotId, userId} = slot;
    tell('Shift Slot Updated', state, {...describeSlot(state, slot), assignedUserId: userId ?? '', slotId});
  }),
  tracker(actions.directAssignShift.success.match, ({payload}, state) => {
    const slot = slotIn(payload.assignedSlot);
    if (!slot || sltIsEligibleForAssignShiftAppTour(state)) return;
    tell('Shift Slot Assigned', state, {...describeSlot(state, slot), isNewMobileSchedule: true});
  }),
);

// The employees' availability

const availabilityTracker = tracker(
  isAnyOf(actions.createDayAvailabilityFamily.success, actions.editDayAvailabilityFamily.success),
  ({payload}, state) => {
    const availability = firstReceived<DayAvailability>(payload, dayAvailabilitiesSchemaKey);
    if (availability) tell('Day Availabilities Edited', state, {weekStart: mondayOf(availability.availabilityDate)});
  },
);

export const scheduleTrackers = combineEpics(
  weekTrackers,
  viewTrackers,
  shiftTrackers,
  slotTrackers,
  availabilityTracker,
);
