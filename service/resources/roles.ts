import {forManagers, ofOrganisation, type Call, type Resource} from '../resource';

const withUsers = (call: Call, roleId: string) =>
  ofOrganisation(call, call.demo.userRoles).filter(link => link.roleId === roleId);

export const roles: Resource = {
  'GET /roles': call =>
    ofOrganisation(call, call.demo.roles).map(role => ({...role, UserRoles: withUsers(call, role.id)})),
  'POST /roles/': forManagers(({demo, organisationId, body}) => {
    const time = new Date().toISOString();
    const role = {id: `role-${demo.roles.size + 1}`, organisationId, name: body.name, createdAt: time, updatedAt: time};
    demo.roles.set(role.id, role);
    return role;
  }),
};
