import {entitySlice, type ListState} from '../../core/entitySlice';
import {fetchSections} from '../../profile/state/actions';
import {fetchClockableShiftSlot} from '../actions';
import {locationsSchemaKey} from '../schemas';

/** The geofence of a section; the radius is in metres. */
export interface Location {
  id: string;
  sectionId: string;
  latitude: number;
  longitude: number;
  radius: number;
}

interface LocationsState extends ListState<Location> {
  readonly isUpdating: boolean;
}

export const locations = entitySlice<Location, LocationsState>(locationsSchemaKey, {
  initial: {isUpdating: false},
  merge: [fetchClockableShiftSlot.success],
  replace: [fetchSections.success],
  busy: {isUpdating: [fetchSections]},
});
