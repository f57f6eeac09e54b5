import {createSelector, weakMapMemoize} from 'reselect';
import {getDateKey, type OrgMomenttz} from '@/core/dates';
import {getUpdatedKeyModelMap} from '@/core/values';
import type {Shift} from '@/model/shift';
import type {ShiftAvailabilityRequest} from '@/model/shiftRequest';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {isAutoApprove} from '@/store/profile/sectionSelectors';
import type {RootState} from '@/store/rootReducer';
import {slotsWithEntities} from './shiftSlotSelectors';

const none: Partial<Shift> = {};

export const getShiftsLoading = ({entities}: RootState) => entities.shifts.isFetching;
export const getShiftsUpdating = ({entities}: RootState) => entities.shifts.isUpdating;
export const getShiftsError = ({entities}: RootState) => entities.shifts.error;
export const sltShifts = ({entities}: RootState) => entities.shifts.list;
export const sltOwnShiftIds = ({entities}: RootState) => entities.shifts.ownShiftIds;
const getAllRequests = ({entities}: RootState) => entities.ShiftAvailabilityRequests.list;
export const getRequestsLoading = ({entities}: RootState) => entities.ShiftAvailabilityRequests.isUpdating;

type OfShift = {shiftId: string};
export const sltShiftById = (state: RootState, {shiftId}: OfShift): Shift | undefined => sltShifts(state)[shiftId];
/** The shift, or an empty record while it is not loaded. */
export const getShiftByShiftId = (state: RootState, properties: OfShift): Partial<Shift> =>
  sltShiftById(state, properties) ?? none;

type Slot = ReturnType<typeof slotsWithEntities>[string];
// The next three functions return the same record as long as a shift, its slots and its requests stay the same.
// A change to one shift then leaves all others as they are.
const withBreak = weakMapMemoize((breakTime: Shift['breakTime'], ...slots: readonly Slot[]) =>
  slots.map(slot => ({...slot, breakTime})),
);
const listOf = weakMapMemoize((...requests: readonly ShiftAvailabilityRequest[]) => requests);
const withLists = weakMapMemoize(
  (shift: Shift, ShiftSlots: ReturnType<typeof withBreak>, ShiftAvailabilityRequests: ReturnType<typeof listOf>) => ({
    ...shift,
    ShiftSlots,
    ShiftAvailabilityRequests,
  }),
);

/** Shifts with their slots and requests in place of the ids. Each slot has the shift's break. */
export const shiftsWithEntities = createSelector(
  [sltShifts, slotsWithEntities, getAllRequests],
  (shifts, slots, requests) =>
    Object.fromEntries(
      Object.values(shifts).map(shift => {
        const {id, breakTime, ShiftSlots = [], ShiftAvailabilityRequests = []} = shift;
        const ownSlots = withBreak(breakTime, ...ShiftSlots.flatMap(slotId => slots[slotId] ?? []));
        const ownRequests = listOf(...ShiftAvailabilityRequests.flatMap(requestId => requests[requestId] ?? []));
        return [id, withLists(shift, ownSlots, ownRequests)];
      }),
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
/** The ids of the shifts that begin on each day in the organisation's time zone. */
export const sltDayShiftMap = createSelector([sltShifts, makeOrgMomenttz], (shifts, momenttz) =>
  getUpdatedKeyModelMap({}, shifts, ({timeStart}) => [getDateKey(momenttz(timeStart))]),
);

export const getDateKeyOfShift = ({timeStart}: Pick<Shift, 'timeStart'>, momenttz: OrgMomenttz) =>
  getDateKey(momenttz(timeStart));
export const isAutoApproveShift = ({attendanceMethod}: Partial<Shift>) => isAutoApprove(attendanceMethod);
