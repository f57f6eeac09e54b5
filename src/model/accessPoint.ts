import {entity} from '@/core/normalise';

/** A Wi-Fi network of a section. Staff who clock in by Wi-Fi must be connected to one of them. */
export interface AccessPoint {
  id: string;
  /** The network's name (SSID). */
  name: string;
  /** The MAC address of one of its routers (BSSID). */
  address: string;
  sectionId: string;
}

export const accessPointsSchemaKey = 'AccessPoints';
export const sectionAccessPointsSchemaKey = 'AccessPoints';
export const sectionAccessPointSchemaKey = 'AccessPoint';
export const accessPointSchema = entity(accessPointsSchemaKey);
export const accessPointListSchema = [accessPointSchema] as const;
