import {entitySlice} from '@/core/entitySlice';
import {locationsSchemaKey, type Location} from '@/model/location';
import {keepForOwnSlots, noneOfOwnSlots, type WithOwnSlots} from '@/store/schedule/employee/ownSlots';
import {fetchSections} from './actions';

interface LocationsState extends WithOwnSlots<Location> {
  readonly isUpdating: boolean;
}

export const locations = entitySlice<Location, LocationsState>(locationsSchemaKey, {
  initial: {isUpdating: false, ...noneOfOwnSlots},
  replace: [fetchSections.success],
  busy: {isUpdating: [fetchSections]},
  on: keepForOwnSlots(locationsSchemaKey),
});
