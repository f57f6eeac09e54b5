/*
 * Lists the roles of an organisation with the people who have them, and lets managers create roles
 * and give or take them. A role and its holders are joined by userRoles rows, which are added and
 * deleted without touching either side.
 */
import {giveRole, placeId} from '../demo/staff';
import {add, where} from '../demo/table';
import {findRow, forManagers, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

export const roles: Resource = {
  'GET /roles': call =>
    ofOrganisation(call, call.demo.roles).map(role => ({
      ...role,
      UserRoles: where(call.demo.userRoles, {roleId: role.id}),
    })),
  'POST /roles/': forManagers(({demo, organisationId, body}: Call<{name: string}>) => {
    // Trimmed first, so a name of spaces alone is refused as well.
    const name = body.name.trim();
    if (!name) throw new Refusal(400, 'A role needs a name');
    const time = demo.time().toISOString();
    return add(demo.roles, {organisationId, name, createdAt: time, updatedAt: time});
  }),

  'GET /userRoles/:id': call =>
    ofOrganisation(call, call.demo.userRoles).filter(({userId}) => userId === call.parameters.id),
  'POST /userRoles': forManagers((call: Call<{userId: string; roleId: string}>) => {
    const {demo, organisationId, body} = call;
    // Person and role are both looked up before the link is made, so an unknown id creates
    // nothing.
    const {userId} = findRow(call, demo.orgUsers, placeId(organisationId, body.userId));
    return giveRole(demo, organisationId, findRow(call, demo.roles, body.roleId).id, userId);
  }),
  'DELETE /userRoles/:id': forManagers(call => {
    const link = findRow(call, call.demo.userRoles);
    call.demo.userRoles.delete(link.id);
    return link;
  }),
};
