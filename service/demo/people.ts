/*
 * Holds the ids of the demo's organisations and sections and the people who belong to them, in two
 * lists: accounts to sign in with, and colleagues who fill the shop. Most entries come from
 * `person`, which gives a place at Kopi Corner; the helpers for the other two businesses call it
 * without an access level and put in their own membership. `createStaff` turns both lists into
 * stored people and places, and `createSchedule` looks up roles in them.
 */
import type {AccessLevel, AccountStatus, ContractType} from '@/model/user';

interface Membership {
  accessLevel: AccessLevel;
  contractType: ContractType;
  /** Active when left out. */
  status?: AccountStatus;
  sectionIds: string[];
  /**
   * The order matters: `createSchedule` gives a shift the first role, so u22, with cashier and
   * barista, works as a cashier.
   */
  roleIds: string[];
}
/** A person as the demo begins with them. */
export interface Account {
  uid: string;
  phoneNumber: string;
  /**
   * A hint about what the account shows. `createStaff` leaves it out of the stored profile.
   */
  who: string;
  firstName: string;
  lastName: string;
  email: string | null;
  /** By organisation. */
  memberships: Record<string, Membership>;
  completedSignUp: boolean;
  /** The guided steps that the person has done; all of them when left out. */
  stages?: Record<string, boolean>;
}

/**
 * KOPI, MATCHA and NOODLE are keys of `memberships`; ORCHARD, TAMPINES, GINZA, DHOBY, WOODLANDS
 * and LAVENDER stand in `sectionIds`. Both kinds are plain strings, so the compiler does not
 * notice when they are mixed up.
 */
export const KOPI = 'kopi-corner';
export const MATCHA = 'matcha-stand';
export const ORCHARD = 'orchard';
export const TAMPINES = 'tampines';
export const GINZA = 'ginza';
export const SHIBUYA = 'shibuya';
export const DHOBY = 'dhoby';
export const WOODLANDS = 'woodlands';
export const NOODLE = 'noodle-bar';
export const LAVENDER = 'lavender';

/**
 * Pads to four digits, so 2 ends in 0002 and 41 in 0041.
 */
const phoneOf = (number: number) => `+658100${String(number).padStart(4, '0')}`;

/**
 * The number makes both the uid and the phone number, so it must be unique across both lists:
 * people are stored by uid, and a second u5 would replace the first. Without an access level the
 * person gets no membership, and the section, role, contract and status options have no effect.
 */
const person = (
  number: number,
  name: string,
  who: string,
  accessLevel?: AccessLevel,
  {
    contractType = 'fulltime',
    sectionIds = [ORCHARD],
    roleIds = ['barista'],
    completedSignUp = true,
    status,
  }: Partial<Account & Membership> = {},
): Account => {
  // The bar parts first from last name because either may contain spaces: 'Mei Ling|Tan' gives
  // 'Mei Ling' and 'Tan', and mei.ling.tan in the email.
  const [firstName = '', lastName = ''] = name.split('|');
  return {
    uid: `u${number}`,
    phoneNumber: phoneOf(number),
    who,
    firstName,
    lastName,
    email: firstName ? `${name.toLowerCase().replace(/[ |]/g, '.')}@example.com` : null,
    memberships: accessLevel ? {[KOPI]: {accessLevel, contractType, sectionIds, roleIds, ...(status && {status})}} : {},
    completedSignUp,
  };
};
const everywhere = [ORCHARD, TAMPINES];

const atMatchaStand = (number: number, name: string, accessLevel: AccessLevel, who = ''): Account => ({
  ...person(number, name, who),
  memberships: {[MATCHA]: {accessLevel, contractType: 'fulltime', sectionIds: [GINZA], roleIds: ['server']}},
});

/** A person in a business that has just signed up. */
const newcomer = (number: number, name: string, who: string, accessLevel: AccessLevel, roleId: string): Account => ({
  ...person(number, name, who),
  memberships: {[NOODLE]: {accessLevel, contractType: 'fulltime', sectionIds: [LAVENDER], roleIds: [roleId]}},
  stages: {},
});

const meiLing = person(
  2,
  'Mei Ling|Tan',
  'manager; employee of Matcha Stand, with a shift there in an hour',
  'manager',
  {sectionIds: everywhere},
);

/**
 * The order of memberships counts: `employ` makes the first one the organisation in which the
 * person is working. Mei Ling therefore begins at Kopi Corner, with Matcha Stand as her second
 * place.
 */
export const accounts: Account[] = [
  person(1, 'Grace|Lim', 'owner', 'owner', {sectionIds: [...everywhere, WOODLANDS]}),
  {
    ...meiLing,
    memberships: {
      ...meiLing.memberships,
      [MATCHA]: {accessLevel: 'employee', contractType: 'parttime', sectionIds: [GINZA], roleIds: ['server']},
    },
  },
  person(3, 'Farid|Rahman', 'supervisor; shifts in 10 minutes and in 3 hours', 'supervisor'),
  person(4, 'Priya|Nair', 'employee, full-time; shift since 5 minutes, 8 hours; another one tomorrow', 'employee'),
  person(
    5,
    'Wei Jie|Ong',
    'employee, part-time; the same with a break window; an unread compulsory announcement',
    'employee',
    {
      contractType: 'parttime',
      roleIds: ['cashier'],
    },
  ),
  person(6, 'Noah|Koh', 'signed up, in no organisation; the invite code of Kopi Corner is KOPI'),
  person(7, 'Maya|Lim', 'new: sign-up not completed', undefined, {completedSignUp: false}),
  person(8, 'Siti|Aminah', 'employee; shift until 02:00 after the next midnight', 'employee', {roleIds: ['cook']}),
  person(9, 'Kenji|Sato', 'employee; clocked in, shift over for 20 minutes', 'employee', {roleIds: ['cashier']}),
  person(10, 'Anna|Cruz', 'employee at Tampines; no shift today', 'employee', {sectionIds: [TAMPINES]}),
  person(11, 'Lina|Goh', 'employee at Dhoby Ghaut, which asks for a photo; shift since 5 minutes', 'employee', {
    sectionIds: [DHOBY],
  }),
  newcomer(12, 'Hana|Yeo', 'owner of a new business: sets it up, then the guided tours', 'owner', 'chef'),
  atMatchaStand(41, 'Sakura|Ito', 'manager', 'manager of Matcha Stand, which has a wall and rewards'),
];

/** Nobody signs in as these colleagues: they make the lists look like a shop's. */
export const colleagues: Account[] = [
  person(21, 'Daniel|Wong', '', 'employee', {roleIds: ['cook']}),
  person(22, 'Nurul|Huda', '', 'employee', {contractType: 'parttime', roleIds: ['cashier', 'barista']}),
  person(23, 'Yusuf|Ismail', '', 'employee'),
  person(24, 'Xin Yi|Chua', '', 'employee', {roleIds: ['cashier']}),
  person(25, 'Ravi|Kumar', '', 'employee'),
  person(26, 'Hui Ying|Low', '', 'employee', {status: 'PENDING', completedSignUp: false}),
  person(27, 'Nadia|Yusof', '', 'employee', {status: 'NOTINVITED', completedSignUp: false}),
  person(28, 'Zoe|Teo', '', 'employee', {status: 'INACTIVE'}),
  newcomer(31, 'Marcus|Lee', '', 'employee', 'waiter'),
  newcomer(32, 'Aisha|Binte Omar', '', 'employee', 'waiter'),
  atMatchaStand(42, 'Ren|Kobayashi', 'employee'),
];
