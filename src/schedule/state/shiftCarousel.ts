import {createCachedSelector} from 're-reselect';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {getDateKey, getTimeDiffInHours, type DateKey, type OrgMomenttz} from '../../core/dates';
import {createMergedPropSelector, pSltShiftId, pSltShiftIdFromNav, pSltUserId} from '../../core/propSelectors';
import {groupBy, unique} from '../../core/values';
import {getUserIdsInCurrentSection} from '../../profile/state/selectors';
import {REQUEST_AVAILABILITY} from '../../store/constants';
import type {ShiftAvailabilityRequest} from '../../store/entities/ShiftAvailabilityRequests';
import type {ShiftSlot} from '../../store/entities/shiftSlots';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {shiftsWithEntities, sltShifts, type ShiftWithEntities} from '../../store/selectors/shifts';
import {getSchedBreakHrs} from '../../store/selectors/shiftUtilities';
import {getGroupedUserRoles} from '../../team/state/selectors';
import {sltSlotsInWeek} from './weekSelectors';
import {
  getUserRoleLookupByContract,
  getUserRoleLookupByContractForRole,
  sltContractEndDateMapByOrgUserId,
  sltSupportUserRoleLookup,
  sltSupportUserRoleLookupForRole,
  type ContractLookup,
  type UserWithRoles,
} from './weekStaff';

// Who could take a shift, and how much they work that week already.

interface UserHours {
  hoursAssigned: number;
  /** The person's slots of the week. */
  shiftTimings?: readonly ShiftSlot[];
}

/** The hours of everybody who has a job, in the current section's week that begins on `dateKey`. */
export const sltUserHours = createSelector(
  [sltSlotsInWeek, getGroupedUserRoles, sltShifts],
  (slots, userRoles, shifts): Readonly<Record<string, UserHours>> => {
    const slotsOf = groupBy(slots, ({userId}) => userId ?? '');
    const hoursOf = (slot: ShiftSlot) =>
      getTimeDiffInHours(slot.timeStart, slot.timeEnd) - getSchedBreakHrs(slot, shifts[slot.shiftId] ?? {});
    return Object.fromEntries(
      Object.keys(userRoles).map(userId => {
        const shiftTimings = slotsOf[userId] as readonly ShiftSlot[] | undefined;
        return [
          userId,
          {hoursAssigned: shiftTimings?.reduce((sum, slot) => sum + hoursOf(slot), 0) ?? 0, shiftTimings},
        ];
      }),
    );
  },
);

/** The shift that a screen names, or was opened with. */
export const sltShiftWEntitiesFromPropsOrNavProps = createCachedSelector(
  [shiftsWithEntities, pSltShiftId, pSltShiftIdFromNav],
  (shifts, shiftId, idFromRoute): ShiftWithEntities | undefined => shifts[shiftId || idFromRoute],
)(createMergedPropSelector(pSltShiftIdFromNav, pSltShiftId));

export type CarouselUser = UserWithRoles & {
  /** When they answered the shift's request last. */
  responseTime?: string;
};
export interface CarouselUsers {
  partTimers: readonly CarouselUser[];
  fullTimers: readonly CarouselUser[];
  // Ids of people from here on
  availablePTs: readonly string[];
  availableFTs: readonly string[];
  assignedUsers: readonly string[];
  /** Those who have a seat although they are not available. */
  forcedAssignedUsers: readonly string[];
}
const nobody: CarouselUsers = {
  partTimers: [],
  fullTimers: [],
  availablePTs: [],
  availableFTs: [],
  assignedUsers: [],
  forcedAssignedUsers: [],
};

const idsOf = (users: readonly {uid: string}[]) => users.map(({uid}) => uid);

/** Full-timers can always work, part-timers as `choosePartTimers` says. */
const getCarouselUsers = (
  {ShiftSlots, ShiftAvailabilityRequests}: ShiftWithEntities,
  {partTimers, fullTimers}: ContractLookup,
  choosePartTimers: (
    partTimerIds: readonly string[],
    requests: readonly ShiftAvailabilityRequest[],
  ) => readonly string[],
): CarouselUsers => {
  const withResponse = (user: UserWithRoles): CarouselUser => ({
    ...user,
    responseTime: ShiftAvailabilityRequests.find(({userId}) => userId === user.uid)?.updatedAt,
  });
  const availablePTs = choosePartTimers(idsOf(partTimers), ShiftAvailabilityRequests);
  const availableFTs = idsOf(fullTimers);
  const assignedUsers = ShiftSlots.flatMap(({userId}) => userId ?? []);
  return {
    partTimers: partTimers.map(withResponse),
    fullTimers: fullTimers.map(withResponse),
    availablePTs,
    availableFTs,
    assignedUsers,
    forcedAssignedUsers: assignedUsers.filter(id => !availablePTs.includes(id) && !availableFTs.includes(id)),
  };
};

const whoAccepted = (partTimerIds: readonly string[], requests: readonly ShiftAvailabilityRequest[]) =>
  unique(
    requests.flatMap(({userId = '', availability}) =>
      availability === REQUEST_AVAILABILITY.ACCEPTED && partTimerIds.includes(userId) ? [userId] : [],
    ),
  );
const everybody = (partTimerIds: readonly string[]) => partTimerIds;

const withoutLeavers = (
  {partTimers, fullTimers}: ContractLookup,
  endDates: Readonly<Record<string, string | null>>,
  start: DateKey,
  momenttz: OrgMomenttz,
): ContractLookup => {
  const isStillThere = ({orgUser}: UserWithRoles) => {
    const end = endDates[orgUser?.id ?? ''];
    return !end || getDateKey(momenttz(end)) >= start;
  };
  return {partTimers: partTimers.filter(isStillThere), fullTimers: fullTimers.filter(isStillThere)};
};

type OfShift = {shiftId: string};
type OfRole = OfShift & {role: {id: string}};
type Lookup<Properties> = (state: RootState, properties: Properties) => ContractLookup;

/** Keep the selector for as long as the week stays the same. */
const forSection =
  <Properties extends OfShift>(sltLookup: Lookup<Properties>) =>
  (start: DateKey) =>
    createSelector(
      [
        (state: RootState, {shiftId}: Properties) => shiftsWithEntities(state)[shiftId],
        sltLookup,
        sltContractEndDateMapByOrgUserId,
        makeOrgMomenttz,
      ],
      (shift, lookup, endDates, momenttz) =>
        shift ? getCarouselUsers(shift, withoutLeavers(lookup, endDates, start, momenttz), whoAccepted) : nobody,
    );
/** The current section's staff. */
export const sltUsersInWeekCarousel = forSection((state, _properties: OfShift) => getUserRoleLookupByContract(state));
/** Those of them who can do one job. */
export const getUsersInShiftCarousel = forSection((state, properties: OfRole) =>
  getUserRoleLookupByContractForRole(state, properties),
);

const forSupport = <Properties extends OfShift>(sltLookup: Lookup<Properties>) =>
  createSelector(
    [(state: RootState, {shiftId}: Properties) => shiftsWithEntities(state)[shiftId], sltLookup],
    (shift, lookup) => (shift ? getCarouselUsers(shift, lookup, everybody) : nobody),
  );
/** The staff of the manager's other sections. */
export const sltPossibleSupportStaffForShift = forSupport((state, _properties: OfShift) =>
  sltSupportUserRoleLookup(state),
);
export const sltPossibleSupportStaffForShiftSlot = forSupport((state, properties: OfRole) =>
  sltSupportUserRoleLookupForRole(state, properties),
);

export const sltIsSupportStaff = createCachedSelector(
  [getUserIdsInCurrentSection, pSltUserId],
  (members, userId) => Boolean(userId) && !members.includes(userId),
)(pSltUserId);
