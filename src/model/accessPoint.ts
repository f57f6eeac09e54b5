import {entity} from '@/core/normalise';

/** A Wi-Fi network registered for a section: its name and the address of one of its routers. */
export interface AccessPoint {
  id: string;
  name: string;
  address: string;
  sectionId: string;
}

export const accessPointsSchemaKey = 'AccessPoints';
export const sectionAccessPointsSchemaKey = 'AccessPoints';
export const sectionAccessPointSchemaKey = 'AccessPoint';
export const accessPointSchema = entity(accessPointsSchemaKey);
export const accessPointListSchema = [accessPointSchema] as const;
