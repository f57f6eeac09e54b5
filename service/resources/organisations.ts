/*
 * Shows and changes the organisation a caller is working in, and lets the caller switch to
 * another. Most handlers start from current, which finds the organisation through the call itself
 * and not through an id in the path. Switching rewrites the organisation on the person and then
 * renews the claims.
 */
import type {Organisation, OrganisationFlags} from '@/model/organisation';
import {placeOf, renewClaims} from '../demo/staff';
import {where} from '../demo/table';
import {change, forManagers, Refusal, type Call, type Resource} from '../resource';
import {claimOf} from '../userReplies';

/**
 * Ends the request with 404 if the id of the call leads to no organisation, so the handlers need
 * no check of their own.
 */
const current = ({demo, organisationId}: Call) => {
  const organisation = demo.organisations.get(organisationId);
  if (!organisation) throw new Refusal(404, 'You belong to no organisation');
  return organisation;
};

export const organisations: Resource = {
  'GET /orgs': ({demo, userId}) =>
    where(demo.orgUsers, {userId})
      .filter(({status}) => status !== 'INACTIVE')
      .map(({organisationId}) => demo.organisations.get(organisationId)?.profile),
  'GET /organisation/own': call => current(call).profile,
  'PUT /organisations/information/:id': forManagers((call: Call<Partial<Organisation>>) => {
    const {id, profile} = current(call);
    // The path has to name the current organisation; to change another one, the caller must switch
    // to it first.
    if (call.parameters.id !== id) throw new Refusal(403, 'This is another organisation’s record');
    return change(profile, call.body, 'name', 'description', 'phoneNumber', 'address', 'website', 'photoURL');
  }),
  'GET /organisations/details': call => current(call).detail,
  'PATCH /organisations/details/flags/checklist': forManagers((call: Call<OrganisationFlags>) => {
    const {detail} = current(call);
    // Merged, so flags that are not sent keep their value.
    Object.assign(detail.flags, call.body);
    return detail;
  }),
  'POST /change-org/:id': ({demo, userId, parameters}) => {
    const place = placeOf(demo, parameters.id, userId);
    const person = demo.people.get(userId);
    if (!place || !person) throw new Refusal(403, 'You do not belong to this organisation');
    // Set before the claims are renewed and read, so that both steps meet the new organisation.
    person.organisationId = place.organisationId;
    renewClaims(person);
    return {orgClaim: claimOf(demo, userId)};
  },
};
