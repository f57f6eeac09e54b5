import {groupBy, unique} from '@/core/values';
import type {WifiNetwork} from '@/platform/wifi';
import type {Networks} from './accessPointsApi';

/** The routers that were found, under the names of their networks. */
export const getBSSIDsKeyedBySSID = (found: readonly WifiNetwork[]): Networks =>
  Object.fromEntries(
    Object.entries(groupBy(found, ({ssid}) => ssid)).map(([ssid, routers]) => [
      ssid,
      unique(routers.map(({bssid}) => bssid)),
    ]),
  );

/** The values of a line with a comma between them. A value in quotes may hold a comma. */
const valuesOf = (line: string) =>
  [...line.matchAll(/(?:^|,)\s*(?:"([^"]*)"|([^,]*))/g)].map(([, quoted, plain = '']) => quoted ?? plain.trim());

/** Reads what Airport Utility exports: after a row of titles, a row for each router with its network's name first. */
export const readExportedScan = (text: string): Networks =>
  getBSSIDsKeyedBySSID(
    text
      .trim()
      .split('\n')
      .slice(1)
      .map(valuesOf)
      .flatMap(([ssid, bssid]) => (ssid && bssid ? {ssid, bssid: bssid.toLowerCase()} : [])),
  );
