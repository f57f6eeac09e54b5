import {createSelector} from 'reselect';
import {getDateKey, momentFromDateKey, type DateKey, type OrgMomenttz, mondayOf} from '@/core/dates';
import {by, groupBy, unique} from '@/core/values';
import type {DayAvailability} from '@/model/dayAvailability';
import {CONTRACT_TYPES} from '@/model/user';
import type {RootState} from '@/store/rootReducer';
import {sltContractType, sltCurrentSectionId, sltNonCicoSections} from '@/store/sections/sectionSelectors';

const sltDayAvailabilitiesState = ({entities}: RootState) => entities.dayAvailabilities;
export const sltDayAvailabilitiesLoading = (state: RootState) => sltDayAvailabilitiesState(state).loading;
export const sltDayAvailabilitiesError = (state: RootState) => sltDayAvailabilitiesState(state).error;

const sltInOrder = createSelector([({entities}: RootState) => entities.dayAvailabilities.list], list =>
  Object.values(list).sort(by(({availabilityDate}) => availabilityDate)),
);
/** Whether the user states when they can work. Part-timers of outlets with a weekly schedule do. */
export const sltStatesAvailability = (state: RootState) =>
  sltContractType(state) === CONTRACT_TYPES.PARTTIME && sltNonCicoSections(state).length > 0;

/** The availabilities by the Monday of their week, earliest first. */
export const sltDayAvailabilitiesGroupedByWeek = createSelector([sltInOrder], availabilities =>
  groupBy(availabilities, ({availabilityDate}) => mondayOf(availabilityDate)),
);
/** The days for which the user has stated something. */
export const sltStatedDays = createSelector([sltInOrder], availabilities =>
  unique(availabilities.map(({availabilityDate}) => availabilityDate)),
);

/** Returns the first day after today for which the employee has stated nothing. */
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

/** The availabilities by section. One that covers several sections appears under each of them. */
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

/** An index for the week grid, which asks for every person and day. */
const sltCurrentSectionAvailabilities = createSelector(
  [sltDayAvailabilitiesGroupedBySectionIds, sltCurrentSectionId],
  (groups, sectionId) =>
    groupBy(groups[sectionId] ?? [], ({availabilityDate, userId}) => keyOf(availabilityDate, userId)),
);
/** The availability of a person in the current section on one day, if they have stated one. */
export const sltDayAvailabilityForUserOnDateInSection = (
  state: RootState,
  {dateKey, userId}: {dateKey: DateKey; userId: string},
) => sltCurrentSectionAvailabilities(state)[keyOf(dateKey, userId)]?.[0];
