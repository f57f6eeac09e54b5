import type {OrgUserDetail} from '@/model/orgUserDetail';
import type {UserRole} from '@/model/role';
import type {SectionUser, User} from '@/model/user';
import type {UserSettings} from '@/model/userSettings';
import {accounts, colleagues} from './people';
import {add, table, where, type OfOrganisation, type Stored} from './table';

export interface Person {
  /** The fields that colleagues see, too. */
  profile: Stored<User, 'orgUser' | 'organisations'> & {phoneNumber: string};
  fcmToken: string | null;
  /** The organisation in which the person is working at the moment: the ID token names it. */
  organisationId: string | null;
  /** When the claims of the ID token changed last. */
  claimsUpdatedAt: number | null;
  settings: UserSettings;
  /** The guided steps that the person has finished or skipped. */
  stages: Record<string, boolean>;
}

type Terms = Required<Pick<NonNullable<User['orgUser']>, 'accessLevel' | 'contractType' | 'status'>>;
/** A person's place in an organisation. */
export type OrgUser = OfOrganisation<OrgUserDetail> & Terms;

const emptyStaff = () => ({
  people: new Map<string, Person>(),
  orgUsers: table<OrgUser>(),
  sectionUsers: table<OfOrganisation<SectionUser>>(),
  userRoles: table<OfOrganisation<UserRole>>(),
});
type Staff = ReturnType<typeof emptyStaff>;

export const addPerson = (
  {people}: Staff,
  profile: Partial<Person['profile']> & Pick<Person['profile'], 'uid' | 'phoneNumber'>,
): Person => {
  const unknown = {firstName: '', lastName: '', email: null, address: null, photoURL: null, completedSignUp: false};
  const person: Person = {
    profile: {...unknown, ...profile},
    fcmToken: null,
    organisationId: null,
    claimsUpdatedAt: null,
    settings: {languageCode: null, referralCode: null, enableMobileShakeInteraction: true},
    stages: {assignShiftAppTourCompleted: true, fixedCicoAppTourCompleted: true},
  };
  people.set(profile.uid, person);
  return person;
};

export const normalPhone = (phoneNumber: string) => phoneNumber.replace(/[^+\d]/g, '');
export const findByPhone = ({people}: Pick<Staff, 'people'>, phoneNumber = '') =>
  [...people.values()].find(({profile}) => profile.phoneNumber === normalPhone(phoneNumber));

/** Notes that a person's claims have changed. The app listens to this and fetches a new ID token. */
export const renewClaims = (person?: Person) => {
  if (!person) return;
  person.claimsUpdatedAt = Math.max(Date.now(), (person.claimsUpdatedAt ?? 0) + 1);
};

/** The id of a person's place in an organisation. */
export const placeId = (organisationId: string | null | undefined, userId: string) => `${organisationId}-${userId}`;

/** A person's place in an organisation, unless the person has left it. */
export const placeOf = (
  {orgUsers}: Pick<Staff, 'orgUsers'>,
  organisationId: string | null | undefined,
  userId: string,
) => {
  const place = orgUsers.get(placeId(organisationId, userId));
  return place?.status === 'INACTIVE' ? undefined : place;
};

export const joinSection = ({sectionUsers}: Staff, organisationId: string, sectionId: string, userId: string) =>
  add(sectionUsers, {id: `${sectionId}-${userId}`, organisationId, sectionId, userId});
export const giveRole = ({userRoles}: Staff, organisationId: string, roleId: string, userId: string) =>
  add(userRoles, {id: `${roleId}-${userId}`, organisationId, roleId, userId});

/** Gives a person a place in an organisation. A person who works nowhere yet works there from now on. */
export const employ = (
  staff: Staff,
  organisationId: string,
  userId: string,
  {sectionIds, roleIds, ...terms}: Partial<OrgUser> & {sectionIds: readonly string[]; roleIds: readonly string[]},
) => {
  const person = staff.people.get(userId);
  if (person) person.organisationId ??= organisationId;
  sectionIds.forEach(sectionId => joinSection(staff, organisationId, sectionId, userId));
  roleIds.forEach(roleId => giveRole(staff, organisationId, roleId, userId));
  return add(staff.orgUsers, {
    id: placeId(organisationId, userId),
    organisationId,
    userId,
    accessLevel: 'employee',
    contractType: 'fulltime',
    status: 'ACTIVE',
    joinDate: '2024-01-15',
    resignDate: null,
    isCasual: false,
    allowSubmitEAR: true,
    defaultLeaveHour: 8,
    firstDayOffApprovalGroup: 'SECTION_MANAGERS',
    // a kitchen is hard to staff: the owner agrees too
    secondDayOffApprovalGroup: roleIds.includes('cook') ? 'ALL_OWNERS' : null,
    mobileScheduleDefaultView: 'EMPLOYEE',
    ...terms,
  });
};

/** Ends a person's place. A person who was working there goes on in another organisation, if there is one. */
export const endPlace = (staff: Staff, place: OrgUser) => {
  place.status = 'INACTIVE';
  const person = staff.people.get(place.userId);
  if (person?.organisationId !== place.organisationId) return;
  const next = where(staff.orgUsers, {userId: place.userId}).find(({status}) => status !== 'INACTIVE');
  person.organisationId = next?.organisationId ?? null;
  renewClaims(person);
};

export const createStaff = () => {
  const staff = emptyStaff();
  for (const {memberships, who: _who, stages, ...profile} of [...accounts, ...colleagues]) {
    const person = addPerson(staff, profile);
    if (stages) person.stages = {...stages};
    for (const [organisationId, terms] of Object.entries(memberships)) {
      employ(staff, organisationId, profile.uid, terms);
    }
  }
  return staff;
};
