/*
 * Lists and changes the sections of an organisation and the links that place people in them. A
 * person can have links to several sections, so moving somebody takes two requests, one to join
 * and one to leave.
 */
import type {StoredSection} from '../demo/organisations';
import {joinSection, placeId} from '../demo/staff';
import {where} from '../demo/table';
import {findRow, forManagers, ofOrganisation, type Call, type Resource} from '../resource';

export const sections: Resource = {
  'GET /sections': call => ofOrganisation(call, call.demo.sections),
  'PATCH /sections/:id': forManagers((call: Call<Partial<StoredSection>>) => {
    const section = Object.assign(findRow(call, call.demo.sections), call.body);
    // the first method that a new business chooses counts as the one that it began with
    const flags = call.demo.organisations.get(call.organisationId)?.detail.flags;
    // Filled once and then kept: later changes of the method do not reach it.
    if (flags) flags.initialAttendanceMethod ??= section.attendanceMethod;
    return section;
  }),

  'GET /section-users': call =>
    ofOrganisation(call, call.demo.sectionUsers).filter(
      ({userId}) => !call.query.userId || userId === call.query.userId,
    ),
  'POST /section-users': forManagers((call: Call<{users: {userId: string}[]; sectionId: string}>) => {
    const {demo, organisationId, body} = call;
    const {id: sectionId} = findRow(call, demo.sections, body.sectionId);
    // The first map looks everybody up before the second lets anybody join, so an unknown user
    // stops the request with nobody added.
    return body.users
      .map(({userId}) => findRow(call, demo.orgUsers, placeId(organisationId, userId)))
      .map(({userId}) => joinSection(demo, organisationId, sectionId, userId));
  }),
  'POST /section-users/bulk-destroy': forManagers((call: Call<{userIds: string[]; sectionId: string}>) => {
    const {demo, body} = call;
    const {id: sectionId} = findRow(call, demo.sections, body.sectionId);
    for (const {id, userId} of where(demo.sectionUsers, {sectionId})) {
      // Only the links to this section go. Listed users without one are passed over.
      if (body.userIds.includes(userId)) demo.sectionUsers.delete(id);
    }
  }),
};
