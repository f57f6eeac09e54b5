import {getNow} from '@/core/dates';
import {receivedRecords, type Entities} from '@/core/entitySlice';
import {shiftSlotsSchemaKey, type ShiftSlot} from '@/model/shiftSlot';
import {sltCurrOrgId, sltIsManagerOrOwner} from '@/store/auth/selectors';
import {shiftFieldResponsesActions, shiftFieldsActions} from '@/store/cico/shiftFieldActions';
import {sltIsAppTourRunning} from '@/store/onboarding/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {fetchShiftsLegacy} from '@/store/schedule/actions';
import {forgetSlotOf} from '@/store/schedule/shifts/shiftSlotActions';
import {getShiftSlotsList} from '@/store/schedule/shifts/shiftSlotSelectors';
import {fetchWorkHour} from './actions';
import type {DayRange} from './orgTimesheetActions';
import {makeRangeTest, sltListSlot} from './timesheetItems';

/**
 * The slots that somebody's timesheet lists. Managers also know drafts, and the service may leave out those of later
 * days: for them only slots that have begun count. A tour has a slot of its own, which the service does not know.
 */
export const findListedSlots = (state: RootState, userId: string, {from, to}: DayRange) => {
  const isInRange = makeRangeTest(from, to, makeOrgMomenttz(state));
  const until = sltIsManagerOrOwner(state) ? getNow() : Infinity;
  const isListed = (slot: ShiftSlot) =>
    slot.userId === userId &&
    slot.organisationId === sltCurrOrgId(state) &&
    sltListSlot(state)(slot, isInRange).some(({startsAt}) => startsAt < until);
  return sltIsAppTourRunning(state) ? [] : Object.values(getShiftSlotsList(state)).filter(isListed);
};

/**
 * Returns the actions that bring the records of a timesheet to the slices that keep them. Of the slots that were listed
 * before, those that the service no longer names were taken from the person.
 */
export const bringRecords = (entities: Entities, listed: readonly ShiftSlot[]) => {
  const named = receivedRecords(entities, shiftSlotsSchemaKey) ?? {};
  return [
    fetchWorkHour.success(entities),
    fetchShiftsLegacy.success(entities),
    shiftFieldsActions.fetchShiftFields.success(entities),
    shiftFieldResponsesActions.fetchShiftFieldResponses.success(entities),
    ...listed.filter(({id}) => !(id in named)).map(forgetSlotOf),
  ];
};
