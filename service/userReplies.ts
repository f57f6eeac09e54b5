import type {Demo} from './demo';
import {placeOf, type Person} from './demo/staff';
import {where} from './demo/table';

// People as replies hold them: each with a place in the organisation inside.

export const userReply = ({orgUsers}: Demo, {profile}: Person, organisationId: string | null) => {
  const places = where(orgUsers, {userId: profile.uid});
  const place = places.find(other => other.organisationId === organisationId);
  return {
    ...profile,
    organisations: Object.fromEntries(places.map(({organisationId: id, id: orgUserId}) => [id, orgUserId])),
    orgUser: place && {...place, organisation: place.organisationId},
  };
};

/** The claims of a person's next ID token. */
export const claimOf = (demo: Demo, userId: string) => {
  const place = placeOf(demo, demo.people.get(userId)?.organisationId, userId);
  return place && {organisation: place.organisationId, accessLevel: place.accessLevel};
};

/** A person as they see themselves. */
export const ownUserReply = (demo: Demo, person: Person) => ({
  ...userReply(demo, person, person.organisationId),
  fcmToken: person.fcmToken,
  orgClaim: claimOf(demo, person.profile.uid) ?? null,
});
