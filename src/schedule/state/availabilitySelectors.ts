import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {DateKey} from '../../core/dates';
import {groupBy} from '../../core/values';
import {sltCurrentSectionId} from '../../profile/state/selectors';

const sltDayAvailabilitiesState = ({entities}: RootState) => entities.dayAvailabilities;

/** An availability once for each section that it covers, with that section's id. */
export const sltDayAvailabilitiesGroupedBySectionIds = createSelector(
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
