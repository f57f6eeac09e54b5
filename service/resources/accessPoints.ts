/*
 * Lets managers list, add and remove the Wi-Fi networks of a section. The rows live in an array on
 * the stored section, not in a table of their own, so a change swaps that array for a new one.
 * Both ways of adding go through the same helper, which stores one row for each address.
 */
import {randomUUID} from 'node:crypto';
import type {AccessPoint} from '@/model/accessPoint';
import type {StoredSection} from '../demo/organisations';
import {findRow, forManagers, found, ofOrganisation, type Call, type Resource} from '../resource';

const sectionOf = (call: Call, id?: string) => findRow(call, call.demo.sections, id);

const register = (section: StoredSection, name: string, addresses: readonly string[]) => {
  // A network with two addresses becomes two rows that share a name but have ids of their own. An
  // empty list adds nothing.
  const added = addresses.map(address => ({id: randomUUID(), sectionId: section.id, name, address}));
  section.AccessPoints = [...section.AccessPoints, ...added];
  return added;
};

/** The Wi-Fi networks that prove a clock-in at an outlet. */
export const accessPoints: Resource = {
  'GET /v2/access-points/:id': forManagers(call => sectionOf(call).AccessPoints),
  'POST /v2/access-points': forManagers((call: Call<Omit<AccessPoint, 'id'>>) => {
    const {name, address, sectionId} = call.body;
    // One address gives one row, so the first element is the whole result.
    return register(sectionOf(call, sectionId), name, [address])[0];
  }),
  'POST /bulk/access-points/:id': forManagers((call: Call<{accessPoints: Record<string, string[]>}>) => {
    const section = sectionOf(call);
    return Object.entries(call.body.accessPoints).flatMap(([name, addresses]) => register(section, name, addresses));
  }),
  'DELETE /v2/access-points/:id': forManagers(call => {
    const {id} = call.parameters;
    const has = ({AccessPoints}: StoredSection) => AccessPoints.some(point => point.id === id);
    // The id in the path is that of a point, so its section has to be sought by looking through
    // the points of each.
    const section = found(ofOrganisation(call, call.demo.sections).find(has));
    const removed = section.AccessPoints.find(point => point.id === id);
    section.AccessPoints = section.AccessPoints.filter(point => point !== removed);
    return removed;
  }),
  'DELETE /all/access-points/:id': forManagers(call => {
    sectionOf(call).AccessPoints = [];
  }),
};
