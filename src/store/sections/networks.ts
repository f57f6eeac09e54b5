import {groupBy, unique} from '@/core/values';
import type {WifiNetwork} from '@/platform/wifi';

/** The addresses of the routers that broadcast each network, by its name. */
export type Networks = Readonly<Record<string, readonly string[]>>;

/** Groups the routers that a scan has found by network. */
export const getBSSIDsKeyedBySSID = (found: readonly WifiNetwork[]): Networks =>
  Object.fromEntries(
    Object.entries(groupBy(found, ({ssid}) => ssid)).map(([ssid, routers]) => [
      ssid,
      unique(routers.map(({bssid}) => bssid)),
    ]),
  );

/** Splits a line at its commas. A value in quotes may hold a comma, and a quote that is written twice. */
const valuesOf = (line: string) =>
  [...line.matchAll(/(?:^|,)\s*(?:"((?:[^"]|"")*)"|([^,]*))/g)].map(
    ([, quoted, plain = '']) => quoted?.replaceAll('""', '"') ?? plain.trim(),
  );

/** Reads a scan that Airport Utility has exported: a row of titles, then a row for each router. The network's name comes first. */
export const readExportedScan = (text: string): Networks =>
  getBSSIDsKeyedBySSID(
    text
      .trim()
      .split('\n')
      .slice(1)
      .map(valuesOf)
      .flatMap(([ssid, bssid]) => (ssid && bssid ? {ssid, bssid: bssid.toLowerCase()} : [])),
  );
