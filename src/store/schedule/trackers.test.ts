import type {Action} from 'redux';
import * as analytics from '@/core/analytics';
import {changeCurrentSection, fetchSections} from '@/store/sections/actions';
import {fetchOrgRoles} from '@/store/team/actions';
import {openApp} from '@/testing/openApp';
import {createShift, createWeek, deleteShiftFamily} from './actions';
import {assignShiftSlotFamily, unassignShiftSlotFamily} from './shifts/shiftSlotActions';
import {weekDetailActions} from './weeks/weekDetail';

const seatIn = (sectionId: string) => ({ShiftSlots: {seat: {id: 'seat', userId: 'u1', sectionId}}});
const shift = {id: 's1', weekId: 'w1', name: 'Early', ShiftSlots: ['seat', 'other']};

test.each<[string, Action, object]>([
  ['orchard', assignShiftSlotFamily.success(seatIn('orchard')), {event: 'Shift Slot Assigned', assignedUser: '...'}],
  ['all', assignShiftSlotFamily.success(seatIn('orchard')), {event: 'Shift Slot Assigned'}],
  [
    'orchard',
    assignShiftSlotFamily.success(seatIn('tampines')),
    {event: 'Shift Slot Pulled', slotId: 'seat', sectionNameTo: 'Orchard'},
  ],
  ['orchard', unassignShiftSlotFamily.success({}), {event: 'Shift Slot Unassigned', assignedUser: '...'}],
  [
    'orchard',
    createShift.success({Shifts: {s1: shift}}),
    {event: 'Shift Created', numOfSlots: 2, weekStart: '2024-03-04'},
  ],
  ['orchard', deleteShiftFamily.success({id: 's1'}, {shift}), {event: 'Shift Deleted', name: 'Early'}],
  [
    'orchard',
    weekDetailActions.updateFilterRoles(['cook', 'gone']),
    {event: 'Schedule Filtered', filteredRoleNames: ['Cook'], filteredRoleCount: 2, contractTypes: []},
  ],
  [
    'orchard',
    weekDetailActions.resetFilter(),
    {event: 'Schedule Filtered', filteredStaffCount: 0, filteredRoleCount: 0},
  ],
])('with %s shown, %o is told to analytics', (sectionId, action, {event, ...properties}: {event?: string}) => {
  const app = openApp({as: 'manager'});
  app.dispatch(fetchSections.success({Sections: {orchard: {id: 'orchard', name: 'Orchard', organisationId: 'kopi'}}}));
  app.dispatch(changeCurrentSection(sectionId));
  app.dispatch(fetchOrgRoles.success({Roles: {cook: {id: 'cook', name: 'Cook'}}}));
  app.dispatch(createWeek.success({Weeks: {w1: {id: 'w1', sectionId: 'orchard', start: '2024-03-04'}}}));

  const track = jest.spyOn(analytics, 'track').mockClear();
  app.dispatch(action);
  expect(track.mock.calls).toEqual([[event, expect.objectContaining(properties)]]);
});
