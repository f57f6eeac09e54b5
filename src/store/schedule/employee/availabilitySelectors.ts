import {createSelector} from 'reselect';
import {getDateKey, momentFromDateKey, type DateKey, type OrgMomenttz} from '@/core/dates';
import {by, groupBy, unique} from '@/core/values';
import type {DayAvailability} from '@/model/dayAvailability';
import {CONTRACT_TYPES} from '@/model/user';
import {sltContractType, sltCurrentSectionId, sltNonCicoSections} from '@/store/profile/sectionSelectors';
import type {RootState} from '@/store/rootReducer';
import {mondayOf} from '../weeks/mondayOf';

const sltDayAvailabilitiesState = ({entities}: RootState) => entities.dayAvailabilities;
export const sltDayAvailabilitiesLoading = (state: RootState) => sltDayAvailabilitiesState(state).loading;
export const sltDayAvailabilitiesError = (state: RootState) => sltDayAvailabilitiesState(state).error;

const sltInOrder = createSelector([({entities}: RootState) => entities.dayAvailabilities.list], list =>
  Object.values(list).sort(by(({availabilityDate}) => availabilityDate)),
);
/** Part-timers of outlets with a weekly schedule say when they can work. */
export const sltStatesAvailability = (state: RootState) =>
  sltContractType(state) === CONTRACT_TYPES.PARTTIME && sltNonCicoSections(state).length > 0;

/** By the Monday, earliest first. */
export const sltDayAvailabilitiesGroupedByWeek = createSelector([sltInOrder], availabilities =>
  groupBy(availabilities, ({availabilityDate}) => mondayOf(availabilityDate)),
);
/** The days on which something is stated. */
export const sltStatedDays = createSelector([sltInOrder], availabilities =>
  unique(availabilities.map(({availabilityDate}) => availabilityDate)),
);

/** The first day after today for which the employee has stated nothing. */
export const findNextUnstatedDay = (stated: readonly DateKey[], momenttz: OrgMomenttz): DateKey => {
  const day = momentFromDateKey(getDateKey(momenttz()));
  do day.add(1, 'day');
  while (stated.includes(getDateKey(day)));
  return getDateKey(day);
};

const sltSectionIdsByAvailability = createSelector([sltDayAvailabilitiesState], ({list, dayAvailabilitiesToSections}) =>
  Object.fromEntries(
    Object.values(list).map(({id, DayAvailabilitiesToSections: links = []}) => [
      id,
      unique(links.flatMap(link => dayAvailabilitiesToSections[link]?.sectionId ?? [])),
    ]),
  ),
);
const noSections: readonly string[] = [];
export const sltSectionIdsOfDayAvailability = (state: RootState, {id}: Pick<DayAvailability, 'id'>) =>
  sltSectionIdsByAvailability(state)[id] ?? noSections;

/** An availability once for each section that it covers, with that section's id. */
const sltDayAvailabilitiesGroupedBySectionIds = createSelector(
  [sltDayAvailabilitiesState],
  ({list, dayAvailabilitiesToSections}) =>
    groupBy(
      Object.values(dayAvailabilitiesToSections).flatMap(({dayAvailabilityId, sectionId}) => {
        const availability = list[dayAvailabilityId];
        return availability ? [{...availability, sectionId}] : [];
      }),
      ({sectionId}) => sectionId,
    ),
);

const keyOf = (date: DateKey, userId = '') => `${date} ${userId}`;

/** The week grid asks for every person and day: one index answers them all. */
const sltCurrentSectionAvailabilities = createSelector(
  [sltDayAvailabilitiesGroupedBySectionIds, sltCurrentSectionId],
  (groups, sectionId) =>
    groupBy(groups[sectionId] ?? [], ({availabilityDate, userId}) => keyOf(availabilityDate, userId)),
);
/** Nothing when the person has not said that they could work in the current section that day. */
export const sltDayAvailabilityForUserOnDateInSection = (
  state: RootState,
  {dateKey, userId}: {dateKey: DateKey; userId: string},
) => sltCurrentSectionAvailabilities(state)[keyOf(dateKey, userId)]?.[0];
