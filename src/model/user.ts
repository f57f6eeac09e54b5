import type {Records} from '@/core/entitySlice';
import {named, type ValueOf} from '@/core/named';
import {entity, normalise} from '@/core/normalise';

/** What a person may do in the organisation. Managers and owners plan and approve; employees see their own work. */
export const ACCESS_LEVELS = {
  OWNER: 'owner',
  MANAGER: 'manager',
  SUPERVISOR: 'supervisor',
  EMPLOYEE: 'employee',
  ADMIN: 'admin',
} as const;
/** The access levels, with one for a user who has none yet. */
export const AccessLevel = {...ACCESS_LEVELS, UNSET: ''} as const;
export type AccessLevel = ValueOf<typeof AccessLevel>;

export const CONTRACT_TYPES = {FULLTIME: 'fulltime', PARTTIME: 'parttime'} as const;
export type ContractType = ValueOf<typeof CONTRACT_TYPES>;
export const ACCOUNT_STATUS = named('ACTIVE', 'INACTIVE', 'DELETED', 'PENDING', 'NOTINVITED');
export type AccountStatus = ValueOf<typeof ACCOUNT_STATUS>;

/** A person's membership of a section. */
export interface SectionUser {
  id: string;
  userId: string;
  sectionId: string;
}

/** A person, with their name and contact data. Their employment is an `OrgUserDetail`. */
export interface User {
  uid: string;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  phoneNumber?: string | null;
  photoURL?: string | null;
  address?: string | null;
  completedSignUp?: boolean;
  /** Their place in the organisation that the app shows. */
  orgUser?: {
    id?: string;
    organisation?: string;
    accessLevel?: AccessLevel;
    contractType?: ContractType;
    status?: AccountStatus;
  };
  /** The id of their place in each organisation that they belong to. */
  organisations?: Readonly<Record<string, string>>;
  SectionUsers?: readonly SectionUser[];
}

/** The signed-in user's own record. */
export interface OwnUser extends User {
  /** The push token under which the service reaches their phone. */
  fcmToken?: string | null;
  /** The organisation that they have chosen to see. */
  orgClaim?: {accessLevel?: AccessLevel; organisation?: string} | null;
}

/** What the ID token of the signed-in user says about them. The service decides by it what they may see and do. */
export interface TokenClaims {
  orgId: string;
  accessLevel: AccessLevel;
  /** May enter an organisation without belonging to one of its sections. */
  isSuper?: boolean;
  /** The token itself. */
  data: string;
}

export const usersSchemaKey = 'users';
export const contactsSchemaKey = 'contacts';
export const sectionUsersSchemaKey = 'SectionUsers';
export const sectionUserSchemaKey = 'SectionUser';
export const sectionUserListSchema = [entity(sectionUsersSchemaKey)] as const;

export const normalizeContactList = <Contact extends {id: string}>(contacts: readonly Contact[]) =>
  normalise(contacts, [entity(contactsSchemaKey)]) as {contacts?: Records<Contact>};
export const normalizeUserList = <User extends {uid: string}>(users: readonly User[]) =>
  normalise(users, [entity(usersSchemaKey, {}, 'uid')]) as {users?: Records<User>};
