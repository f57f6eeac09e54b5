import {createSelector} from 'reselect';
import type {DateKey} from '@/core/dates';
import {keepingSame} from '@/core/keepSame';
import {by, groupBy} from '@/core/values';
import {DayOffApplicationStatus, DayType, type DayOff} from '@/model/leave';
import {sltCurrOrgId, sltCurrUserId} from '@/store/auth/selectors';
import type {RootState} from '@/store/rootReducer';

export const getDayOffList = ({entities}: RootState) => entities.dayOffs.list;
export const getDayOffError = ({entities}: RootState) => entities.dayOffs.error;
export const getDayOffUpdating = ({entities}: RootState) => entities.dayOffs.isUpdating;
const none: readonly DayOff[] = [];

const order: readonly DayType[] = [DayType.FULLDAY, DayType.HALFDAY, DayType.HALFDAYPM];
const byDayType = by<DayOff>(({dayType}) => (order.includes(dayType) ? order.indexOf(dayType) : null));
const keyOf = ({userId, date}: {userId: string; date: DateKey}) => `${userId} ${date}`;
/** An index for the rows of a schedule, each of which asks for one person's day. */
const sltDayOffsByUserAndDate = createSelector(
  [getDayOffList],
  keepingSame(list => groupBy(Object.values(list).sort(byDayType), keyOf)),
);
/** A person's leave on one day: a full day comes before half days. */
export const getUserDayDayOffs = (state: RootState, {userId, dateKey}: {userId: string; dateKey: DateKey}) =>
  sltDayOffsByUserAndDate(state)[keyOf({userId, date: dateKey})] ?? none;

export const sltDayOffTypeShortFormFromId = ({entities}: RootState, {typeId}: {typeId: string}) =>
  entities.dayOffTypes.list[typeId]?.shortForm ?? '';

/** The leave days of the signed-in user in order of their dates, without those of declined applications. */
export const getOwnDayOffs = createSelector(
  [getDayOffList, ({entities}: RootState) => entities.dayOffApplications.list, sltCurrUserId, sltCurrOrgId],
  (list, applications, userId, orgId) =>
    Object.values(list)
      .filter(dayOff => dayOff.userId === userId && dayOff.organisationId === orgId)
      .filter(({applicationId}) => applications[applicationId ?? '']?.status !== DayOffApplicationStatus.REJECTED)
      .sort(by(({date}) => date)),
);
