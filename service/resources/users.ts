/*
 * Turns stored people and their rows in orgUsers into the replies that the app reads, and lets
 * users change their own record and managers the status of staff. A row is found under the key
 * organisation id, dash, user id. Most replies about people are built by userOf, while detailOf
 * builds those about a place in an organisation. Changes are written into the stored objects
 * first, and the reply is then read from them.
 */
import type {Demo} from '../demo';
import {findRow, forManagers, ofOrganisation, Refusal, type Call, type Resource} from '../resource';
import {moveTo} from '../state';

/** A person as the organisation sees them. */
export const userOf = (demo: Demo, uid: string, organisationId: string) => {
  const person = demo.people.get(uid);
  if (!person) throw new Refusal(404, 'User not found');
  // The stored fields are spread after the null defaults below, so a null remains only where the
  // person has no such field. Memberships leave as a map from organisation id to row key.
  const {memberships, who: _who, roleIds: _roleIds, ...fields} = person;
  const membership = demo.orgUsers.get(`${organisationId}-${uid}`);
  return {
    email: null,
    address: null,
    photoURL: null,
    fcmToken: null,
    ...fields,
    organisations: Object.fromEntries(Object.keys(memberships).map(id => [id, `${id}-${uid}`])),
    orgUser: membership && {
      id: membership.id,
      organisation: organisationId,
      accessLevel: membership.accessLevel,
      contractType: membership.contractType,
      status: membership.status,
    },
  };
};

export const own = ({demo, userId, organisationId}: Call) => {
  const user = userOf(demo, userId, organisationId);
  return {
    ...user,
    orgClaim: organisationId ? {organisation: organisationId, accessLevel: user.orgUser?.accessLevel} : null,
  };
};

/**
 * Only these fields can be changed through update; others in the body are ignored.
 */
const PROFILE_FIELDS = ['firstName', 'lastName', 'email', 'address', 'photoURL', 'fcmToken'];
const update = (call: Call) => {
  const person = call.demo.people.get(call.userId);
  // A field that is absent stays as it was, while one sent as null is stored as null.
  for (const field of PROFILE_FIELDS) if (person && field in call.body) person[field] = call.body[field];
  return own(call);
};

const staff = ({demo, organisationId}: Call) =>
  Object.fromEntries(
    [...demo.people.values()]
      .filter(({memberships}) => memberships[organisationId])
      .map(({uid}) => [uid, userOf(demo, uid, organisationId)]),
  );

const detailOf = (call: Call, uid: string) => {
  const {id, userId, ...others} = findRow(call, call.demo.orgUsers, `${call.organisationId}-${uid}`);
  // The three fixed values are defaults: a stored field of the same name, such as one set by PATCH
  // /staff/:id, comes later and wins.
  return {id, userId, joinDate: '2024-01-15', resignDate: null, mobileScheduleDefaultView: 'EMPLOYEE', ...others};
};

const setStatus =
  (status: string) =>
  (call: Call): object => {
    findRow(call, call.demo.orgUsers, `${call.organisationId}-${call.body.userId}`).status = status;
    return {};
  };

export const users: Resource = {
  'GET /user-and-org-user-detail/own': own,
  'PATCH /users/own': call => ({user: update(call)}),
  'PATCH /users/:id': call => {
    if (call.parameters.id !== call.userId) throw new Refusal(403, 'This is somebody else’s record');
    return update(call);
  },
  'POST /users/refresh-session': ({state, userId}) => moveTo(state, userId),
  'GET /staff': staff,
  'GET /staff-for-my-team': forManagers(staff),
  'POST /staff/remove': forManagers(setStatus('INACTIVE')),
  'POST /staff/reactivate': forManagers(setStatus('ACTIVE')),
  'PATCH /staff/:id': call => {
    const row = findRow(call, call.demo.orgUsers, `${call.organisationId}-${call.parameters.id}`);
    Object.assign(row, call.body);
    const OrgUserDetail = detailOf(call, call.parameters.id ?? '');
    return {OrgUserDetail, mobileScheduleDefaultView: OrgUserDetail.mobileScheduleDefaultView};
  },
  'GET /org-user-details/own': call => detailOf(call, call.userId),
  'GET /org-user-details': forManagers(call =>
    ofOrganisation(call, call.demo.orgUsers).map(({userId}) => detailOf(call, String(userId))),
  ),
};
