import {createSelector} from 'reselect';
import {keyBy} from '@/core/values';
import type {RootState} from '@/store/rootReducer';

const sltLocations = ({entities}: RootState) => entities.locations;
const sltLocationsList = (state: RootState) => sltLocations(state).list;
const getLocationsArray = createSelector([sltLocationsList], list => Object.values(list));
const getLocationsBySectionId = createSelector([getLocationsArray], locations =>
  keyBy(locations, ({sectionId}) => sectionId),
);
/** The geofence of a section, if it has one. */
export const getLocationBySectionId = (state: RootState, {sectionId}: {sectionId: string}) =>
  getLocationsBySectionId(state)[sectionId];
