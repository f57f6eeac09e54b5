/*
 * Handles requests to join an organisation, from the asking to the manager's decision. A request
 * starts as PENDING and leaves that status by cancelling, rejecting or approving, each of which
 * passes the row through demandPending before overwriting the status. Approval also gives the
 * person a place in the organisation, and does so before the request is marked.
 */
import {employ, joinSection, placeOf, renewClaims} from '../demo/staff';
import {add, where} from '../demo/table';
import {
  demandPending,
  findOwn,
  findRow,
  forManagers,
  ofOrganisation,
  Refusal,
  type Call,
  type Resource,
} from '../resource';

/** People ask for a place in an organisation by its invite code. */
export const joinRequests: Resource = {
  'GET /join-org-requests/own': ({demo, userId}) => where(demo.joinRequests, {userId}),
  'POST /join-org-requests': ({demo, userId, body}: Call<{inviteCode: string}>) => {
    // Codes are matched in trimmed upper case, so " kopi " is looked up as "KOPI".
    const [organisation] = where(demo.organisations, {inviteCode: body.inviteCode.trim().toUpperCase()});
    if (!organisation) throw new Refusal(400, 'This invite code is not valid');
    // The filter names no organisation, so one pending request blocks asking anywhere else, while
    // a cancelled or rejected one does not.
    if (where(demo.joinRequests, {userId, status: 'PENDING'}).length) {
      throw new Refusal(400, 'You have already asked to join a team');
    }
    const createdAt = demo.time().toISOString();
    return add(demo.joinRequests, {userId, organisationId: organisation.id, status: 'PENDING', createdAt});
  },
  'POST /join-org-requests/:id/cancel': call =>
    Object.assign(demandPending(findOwn(call, call.demo.joinRequests)), {status: 'CANCELLED'}),

  // managers decide in the web application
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
    // The first section and the first role found serve as the default place. Both are checked
    // before anything is written, so a refusal leaves the request pending.
    const [section] = ofOrganisation(call, demo.sections);
    const [role] = ofOrganisation(call, demo.roles);
    if (!section || !role) throw new Refusal(400, 'There is no section to join');
    // Somebody who already has a place here just gets the section added; employ is for those
    // without one.
    if (placeOf(demo, organisationId, userId)) joinSection(demo, organisationId, section.id, userId);
    else employ(demo, organisationId, userId, {sectionIds: [section.id], roleIds: [role.id]});
    renewClaims(demo.people.get(userId));
    return Object.assign(request, {status: 'APPROVED'});
  }),
};
