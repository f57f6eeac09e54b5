/*
 * Keeps the onboarding checklist of managers and the requests of people who want to join an
 * organisation. Join requests all begin as PENDING, and demandPending stands in front of each
 * change of status, so a request is settled once. Approval checks that a section and a role exist,
 * gives the person a place, renews the claims and marks the request last.
 */
import {employ, joinSection, placeOf, renewClaims} from '../demo/staff';
import {add, where} from '../demo/table';
import {findOwn, findRow, forManagers, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

/** A request that nobody has decided yet. */
const demandPending = <Request extends {status: string}>(request: Request) => {
  // A cancelled request counts as decided too. The same object is returned, so the callers can
  // assign the new status to it directly.
  if (request.status !== 'PENDING') throw new Refusal(400, 'This request has already been decided');
  return request;
};

/**
 * Saving the checklist merges the stages that are sent into the stored ones, so stages left out
 * keep their value.
 */
export const onboarding: Resource = {
  'GET /user-onboarding': forManagers(({demo, userId}) => ({stages: demo.people.get(userId)?.stages})),
  'PUT /user-onboarding': forManagers(({demo, userId, body}: Call<{stages: Record<string, boolean>}>) => ({
    stages: Object.assign(demo.people.get(userId)?.stages ?? {}, body.stages),
  })),

  'GET /join-org-requests/own': ({demo, userId}) => where(demo.joinRequests, {userId}),
  'POST /join-org-requests': ({demo, userId, body}: Call<{inviteCode: string}>) => {
    // Spaces and letter case do not matter to whoever types the code: "kopi" is looked up as
    // "KOPI".
    const [organisation] = where(demo.organisations, {inviteCode: body.inviteCode.trim().toUpperCase()});
    if (!organisation) throw new Refusal(400, 'This invite code is not valid');
    // Checked across organisations, since the filter holds just the person and the status. After a
    // rejection the person may ask again.
    if (where(demo.joinRequests, {userId, status: 'PENDING'}).length) {
      throw new Refusal(400, 'You have already asked to join a team');
    }
    const createdAt = demo.time().toISOString();
    return add(demo.joinRequests, {userId, organisationId: organisation.id, status: 'PENDING', createdAt});
  },
  'POST /join-org-requests/:id/cancel': call =>
    Object.assign(demandPending(findOwn(call, call.demo.joinRequests)), {status: 'CANCELLED'}),

  // what managers decide in the web application
  'GET /join-org-requests': forManagers(call =>
    ofOrganisation(call, call.demo.joinRequests).filter(({status}) => status === 'PENDING'),
  ),
  'POST /join-org-requests/:id/reject': forManagers(call =>
    Object.assign(demandPending(findRow(call, call.demo.joinRequests)), {status: 'REJECTED'}),
  ),
  'POST /join-org-requests/:id/approve': forManagers(call => {
    const {demo, organisationId} = call;
    const request = demandPending(findRow(call, demo.joinRequests));
    const {userId} = request;
    // Nobody chooses a section or role on approval; the first of each is taken.
    const [section] = ofOrganisation(call, demo.sections);
    const [role] = ofOrganisation(call, demo.roles);
    if (!section || !role) throw new Refusal(400, 'There is no section to join');
    // The person may have got a place since asking, and is then added to the section instead of
    // being employed a second time.
    if (placeOf(demo, organisationId, userId)) joinSection(demo, organisationId, section.id, userId);
    else employ(demo, organisationId, userId, {sectionIds: [section.id], roleIds: [role.id]});
    const person = demo.people.get(userId);
    // A user id without a person record has no claims to renew, yet the approval still goes
    // through.
    if (person) renewClaims(person);
    // Marked last, so an error in the steps above leaves the request pending.
    return Object.assign(request, {status: 'APPROVED'});
  }),
};
