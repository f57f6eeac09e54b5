import type {AccessPoint} from '@/model/accessPoint';
import type {Location} from '@/model/location';
import type {Organisation, OrganisationDetail, OrganisationFlags} from '@/model/organisation';
import type {Role} from '@/model/role';
import type {AttendanceMethod, Section, TimeclockMethod} from '@/model/section';
import orchard from './orchard.json';
import {DHOBY, GINZA, KOPI, LAVENDER, MATCHA, NOODLE, ORCHARD, SHIBUYA, TAMPINES, WOODLANDS} from './people';
import {table, type OfOrganisation, type Stored} from './table';

interface StoredOrganisation {
  id: string;
  /** People who send this code ask for a place in the organisation. */
  inviteCode?: string;
  profile: Organisation;
  detail: OrganisationDetail & {timezone: string; flags: OrganisationFlags};
}
export type StoredSection = OfOrganisation<Stored<Section, 'recurringShiftRules'>> & {
  AccessPoints: readonly AccessPoint[];
  Location: Location;
};

const organisation = (id: string, name: string, address: string, timezone: string): StoredOrganisation => ({
  id,
  inviteCode: name.split(' ')[0]?.toUpperCase(),
  profile: {
    id,
    name,
    description: `${name} serves its neighbourhood from early to late.`,
    address,
    phoneNumber: '+6561000000',
    website: 'https://example.com',
    photoURL: null,
  },
  detail: {
    id,
    timezone,
    earlyClockInLimit: 15,
    lateClockInLimit: 15,
    earlyClockOutLimit: 15,
    lateClockOutLimit: 15,
    enablePreventEarlyClockIn: true,
    enableAutoClockOut: false,
    isWorkMoreRequestEnabled: true,
    isAnonymousFeedbackAllowed: true,
    enableRounding: id === MATCHA,
    shouldShowRoundedTimesheetTime: id === MATCHA,
    currency: 'SGD',
    country: 'sg',
    payrollScope: 'Singapore',
    flags: {
      initialAttendanceMethod: 'SCHEDULE',
      appTourCompleted: true,
      scheduledCicoAppTourCompleted: true,
      firstSchedulingTrialPublisherId: 'u1',
      isFeedbackEnabled: id === MATCHA,
      engagementModuleEnabled: id === MATCHA,
      isPlumoraWallEnabled: id === MATCHA,
      isSpoofDetectionV2Enabled: true,
      claimsEnabled: true,
      specialTagsEnabled: id === KOPI,
      // there are two lists of payslips: each organisation shows one of them
      isCombinedBankFilesAndPayslipEnabled: id === MATCHA,
    },
  },
});

/** An organisation that has just signed up and has not set anything yet. */
export const newBusiness = (id: string, name: string, address: string, bofuFormSubmitterId: string) => {
  const business = organisation(id, name, address, 'Asia/Singapore');
  business.detail.flags = {bofuFormSubmitterId, isFeedbackEnabled: false};
  return business;
};

export const newSection = (
  id: string,
  organisationId: string,
  name: string,
  tag: string,
  attendanceMethod: AttendanceMethod,
  firstTimeclockMethod: TimeclockMethod | null = null,
): StoredSection => ({
  id,
  organisationId,
  name,
  tag,
  attendanceMethod,
  firstTimeclockMethod,
  secondTimeclockMethod: null,
  isArchived: false,
  // the network that the browser's phone is in at first
  AccessPoints:
    firstTimeclockMethod === 'WIFI'
      ? [{id: `${id}-router`, sectionId: id, name: orchard.ssid, address: orchard.bssid}]
      : [],
  Location: {id: `${id}-fence`, sectionId: id, latitude: orchard.latitude, longitude: orchard.longitude, radius: 100},
});

export const newRole = (organisationId: string, name: string, id = name.toLowerCase()): OfOrganisation<Role> => ({
  id,
  organisationId,
  name,
  createdAt: '2024-01-01T00:00:00.000Z',
  updatedAt: '2024-01-01T00:00:00.000Z',
});

/** The organisations with their outlets and jobs. */
export const createOrganisations = () => ({
  organisations: table([
    organisation(KOPI, 'Kopi Corner', '290 Orchard Road, Singapore', 'Asia/Singapore'),
    organisation(MATCHA, 'Matcha Stand', '4-1 Ginza, Tokyo', 'Asia/Tokyo'),
    newBusiness(NOODLE, 'Noodle Bar', '1 Jalan Besar, Singapore', 'u12'),
  ]),
  sections: table([
    newSection(ORCHARD, KOPI, 'Orchard', 'ORC', 'SCHEDULE'),
    newSection(TAMPINES, KOPI, 'Tampines', 'TAM', 'AUTO_APPROVE'),
    newSection('bugis', KOPI, 'Bugis', 'BUG', 'SCHEDULE', 'QR'),
    newSection('changi', KOPI, 'Changi', 'CHA', 'SCHEDULE', 'WIFI'),
    newSection(DHOBY, KOPI, 'Dhoby Ghaut', 'DHO', 'SCHEDULE', 'PHOTO'),
    newSection('esplanade', KOPI, 'Esplanade', 'ESP', 'SCHEDULE', 'GEOFENCED'),
    newSection('farrer-park', KOPI, 'Farrer Park', 'FAR', 'SCHEDULE', 'GPS'),
    newSection(WOODLANDS, KOPI, 'Woodlands', 'WOO', 'AUTO_APPROVE', 'WIFI'),
    newSection(GINZA, MATCHA, 'Ginza', 'GIN', 'SCHEDULE'),
    newSection(SHIBUYA, MATCHA, 'Shibuya', 'SHI', 'SCHEDULE'),
    newSection(LAVENDER, NOODLE, 'Lavender', 'LAV', 'SCHEDULE', 'GPS'),
  ]),
  roles: table([
    ...['Barista', 'Cashier', 'Cook'].map(name => newRole(KOPI, name)),
    newRole(MATCHA, 'Server'),
    ...['Chef', 'Waiter'].map(name => newRole(NOODLE, name)),
  ]),
});
