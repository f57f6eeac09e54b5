import {entity} from '@/core/normalise';

/** The circle around a section in which its staff must be to clock in (its "geofence"). */
export interface Location {
  id: string;
  sectionId: string;
  latitude: number;
  longitude: number;
  /** In metres. */
  radius: number;
}

export const locationsSchemaKey = 'Locations';
export const sectionLocationSchemaKey = 'Location';
export const locationSchema = entity(locationsSchemaKey);
