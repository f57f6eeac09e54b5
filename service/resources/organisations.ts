import {findRow, forManagers, ofOrganisation, Refusal, type Call, type Resource} from '../resource';
import {moveTo} from '../state';

const current = ({demo, organisationId}: Call) => {
  const organisation = demo.organisations.get(organisationId);
  if (!organisation) throw new Refusal(404, 'You belong to no organisation');
  return organisation;
};
const profileOf = ({detail: _detail, ...profile}: Record<string, unknown>) => profile;

export const organisations: Resource = {
  'GET /orgs': ({demo, userId}) =>
    Object.keys(demo.people.get(userId)?.memberships ?? {}).map(id => profileOf(demo.organisations.get(id) ?? {})),
  'GET /organisation/own': call => profileOf(current(call)),
  'PUT /organisations/information/:id': forManagers(call => {
    if (call.parameters.id !== call.organisationId) throw new Refusal(403, 'This is another organisation’s record');
    return profileOf(Object.assign(current(call), call.body));
  }),
  'GET /organisations/details': call => current(call).detail,
  'PATCH /organisations/details/flags/checklist': call => {
    const detail = current(call).detail as {flags: object};
    Object.assign(detail.flags, call.body);
    return detail;
  },
  'POST /change-org/:id': ({state, demo, userId, parameters: {id = ''}}) => {
    if (!demo.people.get(userId)?.memberships[id]) throw new Refusal(403, 'You do not belong to this organisation');
    moveTo(state, userId, id);
  },

  'GET /sections': call =>
    ofOrganisation(call, call.demo.sections).map(section => ({
      ...section,
      SectionUsers: ofOrganisation(call, call.demo.sectionUsers).filter(({sectionId}) => sectionId === section.id),
    })),
  'PATCH /sections/:id': forManagers(call =>
    Object.assign(findRow(call, call.demo.sections, call.parameters.id ?? ''), call.body),
  ),
  'GET /section-users': call =>
    ofOrganisation(call, call.demo.sectionUsers).filter(
      ({userId}) => !call.query.userId || userId === call.query.userId,
    ),
};
