import {createSelector, weakMapMemoize} from 'reselect';
import {getDateKey, type OrgMomenttz} from '@/core/dates';
import {keepingSame} from '@/core/keepSame';
import {getUpdatedKeyModelMap} from '@/core/values';
import type {Shift} from '@/model/shift';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {isAutoApprove} from '@/store/sections/sectionSelectors';
import {slotsWithEntities} from './shiftSlotSelectors';

const none: Partial<Shift> = {};

export const getShiftsLoading = ({entities}: RootState) => entities.shifts.isFetching;
export const getShiftsUpdating = ({entities}: RootState) => entities.shifts.isUpdating;
export const getShiftsError = ({entities}: RootState) => entities.shifts.error;
export const sltShifts = ({entities}: RootState) => entities.shifts.list;
export const sltOwnShiftIds = ({entities}: RootState) => entities.shifts.ownShiftIds;
const getAllRequests = ({entities}: RootState) => entities.ShiftAvailabilityRequests.list;
/** @public */
export const getRequestsLoading = ({entities}: RootState) => entities.ShiftAvailabilityRequests.isUpdating;

type OfShift = {shiftId: string};
export const sltShiftById = (state: RootState, {shiftId}: OfShift): Shift | undefined => sltShifts(state)[shiftId];
/** The shift, or an empty record while it is not loaded. */
export const getShiftByShiftId = (state: RootState, properties: OfShift): Partial<Shift> =>
  sltShiftById(state, properties) ?? none;

type Slot = ReturnType<typeof slotsWithEntities>[string];
/** Returns the same record for the same slot, which spares `keepingSame` below most comparisons. */
const withBreak = weakMapMemoize((slot: Slot, breakTime: Shift['breakTime']) => ({...slot, breakTime}));

/** Shifts with their slots and requests in place of the ids. Each slot has the shift's break. */
export const shiftsWithEntities = createSelector(
  [sltShifts, slotsWithEntities, getAllRequests],
  keepingSame((shifts, slots, requests) =>
    Object.fromEntries(
      Object.values(shifts).map(shift => {
        const {id, breakTime, ShiftSlots = [], ShiftAvailabilityRequests = []} = shift;
        const filled = {
          ...shift,
          ShiftSlots: ShiftSlots.flatMap(slotId => slots[slotId] ?? []).map(slot => withBreak(slot, breakTime)),
          ShiftAvailabilityRequests: ShiftAvailabilityRequests.flatMap(requestId => requests[requestId] ?? []),
        };
        return [id, filled];
      }),
    ),
  ),
);
export type ShiftWithEntities = ReturnType<typeof shiftsWithEntities>[string];

const empty: Partial<ShiftWithEntities> = {ShiftSlots: [], ShiftAvailabilityRequests: []};
export const getShiftByShiftIdWithEntities = (state: RootState, {shiftId}: OfShift) =>
  shiftsWithEntities(state)[shiftId] ?? empty;

export const getShiftsBySection = createSelector(
  [shiftsWithEntities, (_state: RootState, {sectionId}: {sectionId: string}) => sectionId],
  (shifts, sectionId) => Object.values(shifts).filter(shift => shift.sectionId === sectionId),
);
/** @public The ids of the shifts that begin on each day in the organisation's time zone. */
export const sltDayShiftMap = createSelector([sltShifts, makeOrgMomenttz], (shifts, momenttz) =>
  getUpdatedKeyModelMap({}, shifts, ({timeStart}) => [getDateKey(momenttz(timeStart))]),
);

export const getDateKeyOfShift = ({timeStart}: Pick<Shift, 'timeStart'>, momenttz: OrgMomenttz) =>
  getDateKey(momenttz(timeStart));
export const isAutoApproveShift = ({attendanceMethod}: Partial<Shift>) => isAutoApprove(attendanceMethod);
