import type {DayOffApprovalGroup} from '../../src/model/leave';
import type {MobileScheduleViewType} from '../../src/model/orgUserDetail';
import type {AccessLevel, AccountStatus, ContractType} from '../../src/model/user';
import type {UserSettings} from '../../src/model/userSettings';
import {accounts, colleagues} from './people';
import {add, table, where, type Row} from './table';

export interface Person {
  /** As colleagues see them. */
  profile: {
    uid: string;
    firstName: string;
    lastName: string;
    email: string | null;
    phoneNumber: string;
    address: string | null;
    photoURL: string | null;
    completedSignUp: boolean;
  };
  fcmToken: string | null;
  /** Where they are working at the moment: the ID token names it. */
  organisationId: string | null;
  /** When what the ID token says changed last. */
  claimsUpdatedAt: number | null;
  settings: UserSettings;
  /** The guided steps that they have finished or skipped. */
  stages: Record<string, boolean>;
}
/** A person's place in an organisation. */
export interface OrgUser extends Row {
  organisationId: string;
  userId: string;
  accessLevel: AccessLevel;
  contractType: ContractType;
  status: AccountStatus;
  joinDate: string;
  resignDate: string | null;
  isCasual: boolean;
  allowSubmitEAR: boolean;
  defaultLeaveHour: number;
  firstDayOffApprovalGroup: DayOffApprovalGroup;
  secondDayOffApprovalGroup?: DayOffApprovalGroup | null;
  mobileScheduleDefaultView: MobileScheduleViewType;
}
/** That a person belongs to a section, or can do a job. */
type Link<Field extends string> = Record<'id' | 'organisationId' | 'userId' | Field, string>;

const emptyStaff = () => ({
  people: new Map<string, Person>(),
  orgUsers: table<OrgUser>(),
  sectionUsers: table<Link<'sectionId'>>(),
  userRoles: table<Link<'roleId'>>(),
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

/** Whoever listens to a person's claims fetches a new ID token. */
export const renewClaims = (person: Person) => {
  person.claimsUpdatedAt = Math.max(Date.now(), (person.claimsUpdatedAt ?? 0) + 1);
};

/** A person's place in an organisation, unless they have left it. */
export const placeOf = (
  {orgUsers}: Pick<Staff, 'orgUsers'>,
  organisationId: string | null | undefined,
  userId: string,
) => {
  const place = orgUsers.get(`${organisationId}-${userId}`);
  return place?.status === 'INACTIVE' ? undefined : place;
};

export const joinSection = ({sectionUsers}: Staff, organisationId: string, sectionId: string, userId: string) =>
  add(sectionUsers, {id: `${sectionId}-${userId}`, organisationId, sectionId, userId});
export const giveRole = ({userRoles}: Staff, organisationId: string, roleId: string, userId: string) =>
  add(userRoles, {id: `${roleId}-${userId}`, organisationId, roleId, userId});

/** Gives a person a place in an organisation. Who had none works there from now on. */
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
    id: `${organisationId}-${userId}`,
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

/** Whoever leaves the organisation that they are working in goes on in another one, if there is one. */
export const leave = (staff: Staff, place: OrgUser) => {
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
