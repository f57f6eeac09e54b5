import type {Resource} from '../resource';

const leaveTypes = [
  {id: 'annual', name: 'Annual Leave', shortForm: 'AL', entitlementPeriod: 'ANNUAL'},
  {id: 'medical', name: 'Medical Leave', shortForm: 'MC', entitlementPeriod: 'ANNUAL'},
  {id: 'unpaid', name: 'Unpaid Leave', shortForm: 'UL', entitlementPeriod: 'NONE'},
];

/** What the app asks for once somebody has signed in, and nobody changes. */
export const startUp: Resource = {
  'GET /day-off-types': () => leaveTypes,
  'GET /v2/special-rate-dates': () => ({
    weekends: [{id: 'sunday', day: 'Sun', SectionWeekends: [{sectionId: 'orchard'}]}],
    events: [],
  }),
};
