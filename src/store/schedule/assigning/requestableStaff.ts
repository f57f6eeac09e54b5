import {createSelector} from 'reselect';
import {getTzDate, mondayOf} from '@/core/dates';
import i18n from '@/core/i18n';
import {REQUEST_TYPE} from '@/model/shiftRequest';
import {ACCOUNT_STATUS, type User} from '@/model/user';
import {sltCurrUserId} from '@/store/auth/selectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {sltNonSectionlessUserList} from '@/store/team/selectors';
import {isUserInStatuses} from '@/store/team/users';
import {shiftsWithEntities} from '../shifts/shiftSelectors';
import {sltUserHours, formatParttimeHourDisplay} from './shiftCarousel';
import {sltUserRoleLookup} from './weekStaff';

// The staff whom a manager can ask to take a shift.

type OfShift = {shiftId: string};
/** A person, with a line of text to show below their name. */
type UserWithDetail = User & {weekDetail: string};

const hasLeft = isUserInStatuses([ACCOUNT_STATUS.DELETED, ACCOUNT_STATUS.INACTIVE]);
const sltShift = (state: RootState, {shiftId}: OfShift) => shiftsWithEntities(state)[shiftId];

const sltClassified = createSelector([sltShift, sltNonSectionlessUserList, sltCurrUserId], (shift, users, ownId) => {
  const seated = new Set(shift?.ShiftSlots.map(({userId}) => userId));
  const asked = new Set(
    shift?.ShiftAvailabilityRequests.filter(({type}) => type === REQUEST_TYPE.ALERT).map(({userId}) => userId),
  );
  const staff = Object.values(users).filter(user => user.uid !== ownId && !hasLeft(user));
  const others = staff.filter(({uid}) => !seated.has(uid));
  return {
    usersInShift: staff.filter(({uid}) => seated.has(uid)),
    usersAlreadyRequested: others.filter(({uid}) => asked.has(uid)),
    usersRequestable: others.filter(({uid}) => !asked.has(uid)),
  };
});

const sltHoursInWeek = (state: RootState, properties: OfShift) => {
  const {timeStart} = sltShift(state, properties) ?? {};
  return sltUserHours(state, {dateKey: mondayOf(getTzDate(timeStart, makeOrgMomenttz(state)))});
};
/** The people who can be asked. Their line shows the hours of the week, and the job of those who have only one. */
export const sltUsersToAlert = createSelector(
  [sltClassified, sltHoursInWeek, sltUserRoleLookup],
  ({usersRequestable}, hours, lookup): readonly UserWithDetail[] =>
    usersRequestable.map(user => {
      const [role, ...others] = lookup[user.uid]?.Roles ?? [];
      const job = others.length ? '' : (role?.name ?? '');
      return {...user, weekDetail: `${formatParttimeHourDisplay(hours, user.uid)} h  |  ${job}`};
    }),
);
/** The people who can't be asked. Their line shows the reason. */
export const sltUnavailableUsersForRequest = createSelector(
  [sltClassified, () => i18n.language],
  ({usersInShift, usersAlreadyRequested}): readonly UserWithDetail[] => [
    ...usersInShift.map(user => ({...user, weekDetail: i18n.t('Already in shift')})),
    ...usersAlreadyRequested.map(user => ({...user, weekDetail: i18n.t('Already requested')})),
  ],
);
