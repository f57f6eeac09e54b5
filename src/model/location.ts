import {entity} from '@/core/normalise';

/** The geofence of a section; the radius is in metres. */
export interface Location {
  id: string;
  sectionId: string;
  latitude: number;
  longitude: number;
  radius: number;
}

export const locationsSchemaKey = 'Locations';
export const sectionLocationSchemaKey = 'Location';
export const locationSchema = entity(locationsSchemaKey);
