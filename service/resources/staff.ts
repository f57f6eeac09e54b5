/*
 * Manages who works in an organisation and on what terms. A person is stored once, while each
 * employment is a separate row, here called a place, found by an id made of organisation and
 * person. Adding, reactivating and changing an access level alter the place first and then renew
 * the person's claims. Replies for lists are built by joining places with their people.
 */
import {randomUUID} from 'node:crypto';
import type {NewUser} from '@/store/team/usersApi';
import {localDate} from '../attendanceReplies';
import {addPerson, employ, endPlace, findByPhone, normalPhone, placeId, renewClaims, type OrgUser} from '../demo/staff';
import {where} from '../demo/table';
import {
  change,
  demandManager,
  findRow,
  forManagers,
  isManager,
  ofOrganisation,
  Refusal,
  type Call,
  type Resource,
} from '../resource';
import {userReply} from '../userReplies';

/** The terms of an employment that only managers change. */
const MANAGED = ['joinDate', 'resignDate', 'isCasual', 'allowSubmitEAR', 'defaultLeaveHour'] as const;

type Caller = Pick<Call, 'demo' | 'organisationId' | 'parameters'>;

/** The people at these places, by their ids. */
const usersOf = ({demo, organisationId}: Caller, places: readonly OrgUser[]) =>
  Object.fromEntries(
    places.flatMap(({userId}) => {
      const person = demo.people.get(userId);
      // A place without a stored person is left out of the result.
      return person ? [[userId, userReply(demo, person, organisationId)]] : [];
    }),
  );

/** A colleague's place in the organisation, also after the colleague has left it. */
const placeIn = (call: Caller, userId = call.parameters.id ?? '') =>
  findRow(call, call.demo.orgUsers, placeId(call.organisationId, userId));

const addToStaff = (call: Caller, sectionId: string, user: NewUser) => {
  const {demo, organisationId} = call;
  const {firstName, lastName = '', contractType, accessLevel, roleId, shouldInvite} = user;
  // Normalised first, so that the lookup and a newly stored person use the same form of the
  // number.
  const phoneNumber = normalPhone(user.phoneNumber);
  // Somebody who is already known by this number is reused, and the names in the request then have
  // no effect.
  const person =
    findByPhone(demo, phoneNumber) ?? addPerson(demo, {uid: randomUUID(), firstName, lastName, phoneNumber});
  const userId = person.profile.uid;
  employ(demo, organisationId, userId, {
    contractType,
    accessLevel,
    status: shouldInvite ? 'PENDING' : 'NOTINVITED',
    joinDate: localDate(demo, organisationId, demo.time()),
    sectionIds: [sectionId],
    roleIds: roleId ? [roleId] : [],
  });
  // Has to follow the employment, so that the claims are renewed with the new place already there.
  renewClaims(person);
  const SectionUsers = where(demo.sectionUsers, {organisationId, userId});
  return {...userReply(demo, person, organisationId), SectionUsers};
};

export const staff: Resource = {
  'GET /staff': call => usersOf(call, ofOrganisation(call, call.demo.orgUsers)),
  /** The colleagues who share a section with the caller. */
  'GET /staff-for-my-team': call => {
    // Works in two steps: first the caller's sections, then everybody linked to one of them. The
    // caller is therefore part of the team, and somebody without a section gets an empty result.
    const links = ofOrganisation(call, call.demo.sectionUsers);
    const sections = new Set(links.filter(({userId}) => userId === call.userId).map(({sectionId}) => sectionId));
    const team = new Set(links.filter(({sectionId}) => sections.has(sectionId)).map(({userId}) => userId));
    const places = ofOrganisation(call, call.demo.orgUsers);
    return usersOf(
      call,
      places.filter(({userId}) => team.has(userId)),
    );
  },
  'POST /v2/staff/add': forManagers((call: Call<{newUsers: NewUser[]; sectionId: string}>) => {
    const {demo, organisationId, body} = call;
    const {id: sectionId} = findRow(call, demo.sections, body.sectionId);
    // All numbers are checked before anybody is added, so if the third is refused the first two
    // are not added either.
    for (const {phoneNumber} of body.newUsers) {
      const uid = findByPhone(demo, phoneNumber)?.profile.uid;
      // A place in any status blocks adding, also that of somebody who has left; such a person
      // comes back through reactivation.
      if (uid && demo.orgUsers.has(placeId(organisationId, uid))) {
        throw new Refusal(400, `${phoneNumber} is already in your staff list`);
      }
    }
    return {data: body.newUsers.map(user => addToStaff(call, sectionId, user))};
  }),
  'POST /v2/staff/invite': forManagers((call: Call<{userIds: string[]}>) => {
    // The places are all looked up before the first status changes.
    for (const place of call.body.userIds.map(userId => placeIn(call, userId))) {
      // Only people who were never invited move on; inviting somebody active or inactive leaves
      // the status alone.
      if (place.status === 'NOTINVITED') place.status = 'PENDING';
    }
  }),
  'POST /staff/remove': (call: Call<{userId: string}>) => {
    const {userId} = call.body;
    // Removing oneself needs no special rights.
    if (userId !== call.userId) demandManager(call);
    endPlace(call.demo, placeIn(call, userId));
  },
  'POST /staff/reactivate': forManagers((call: Call<{userId: string}>) => {
    const place = placeIn(call, call.body.userId);
    place.status = 'ACTIVE';
    const person = call.demo.people.get(place.userId);
    // Fills the person's organisation only if none is set, so somebody who already has another one
    // there keeps it.
    if (person) person.organisationId ??= place.organisationId;
    renewClaims(person);
  }),
  'POST /staff/refresh-session/:id': forManagers(call => renewClaims(call.demo.people.get(placeIn(call).userId))),

  'PATCH /orguser/:id': forManagers((call: Call<Partial<OrgUser>>) => {
    // Only these two fields are named, so a request can reach the rest of the employment terms
    // only through the other staff endpoint.
    const place = change(findRow(call, call.demo.orgUsers), call.body, 'accessLevel', 'contractType');
    renewClaims(call.demo.people.get(place.userId));
    return place;
  }),
  'GET /org-user-details': forManagers(call => ofOrganisation(call, call.demo.orgUsers)),
  'PATCH /staff/:id': (call: Call<Partial<OrgUser>>) => {
    // People may reach their own entry, and managers that of others.
    if (call.parameters.id !== call.userId) demandManager(call);
    const OrgUserDetail = change(placeIn(call), call.body, 'mobileScheduleDefaultView');
    // For callers who are not managers the managed terms are passed over without a refusal, while
    // their view setting above is still handled.
    if (isManager(call)) change(OrgUserDetail, call.body, ...MANAGED);
    return {OrgUserDetail, mobileScheduleDefaultView: OrgUserDetail.mobileScheduleDefaultView};
  },
  /** Staff from the hiring product: no demo organisation is its client. */
  'GET /talvio/org-user-details': forManagers(() => []),
};
