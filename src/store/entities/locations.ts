import {entitySlice} from '../../core/entitySlice';
import {fetchSections} from '../../profile/state/actions';
import {locationsSchemaKey} from '../schemas';
import {keepForOwnSlots, noneOfOwnSlots, type WithOwnSlots} from './ownSlots';

/** The geofence of a section; the radius is in metres. */
export interface Location {
  id: string;
  sectionId: string;
  latitude: number;
  longitude: number;
  radius: number;
}

interface LocationsState extends WithOwnSlots<Location> {
  readonly isUpdating: boolean;
}

export const locations = entitySlice<Location, LocationsState>(locationsSchemaKey, {
  initial: {isUpdating: false, ...noneOfOwnSlots},
  replace: [fetchSections.success],
  busy: {isUpdating: [fetchSections]},
  on: keepForOwnSlots(locationsSchemaKey),
});
