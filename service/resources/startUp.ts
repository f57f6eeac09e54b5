import {findRow, forManagers, ofOrganisation, type Call, type Resource} from '../resource';

const leaveTypes = [
  {id: 'annual', name: 'Annual Leave', shortForm: 'AL', entitlementPeriod: 'ANNUAL'},
  {id: 'medical', name: 'Medical Leave', shortForm: 'MC', entitlementPeriod: 'ANNUAL'},
  {id: 'unpaid', name: 'Unpaid Leave', shortForm: 'UL', entitlementPeriod: 'NONE'},
];

const announcementsOf = (call: Call) =>
  ofOrganisation(call, call.demo.announcements).map(announcement => ({
    ...announcement,
    AnnouncementRecipients: ofOrganisation(call, call.demo.announcementRecipients).filter(
      ({announcementId}) => announcementId === announcement.id,
    ),
  }));

/** What the app asks for once somebody has signed in, beside people and organisation. */
export const startUp: Resource = {
  'GET /day-off-types': () => leaveTypes,
  'GET /v2/special-rate-dates': () => ({
    weekends: [{id: 'sunday', day: 'Sun', SectionWeekends: [{sectionId: 'orchard'}]}],
    events: [],
  }),
  'GET /user-onboarding': forManagers(({demo, userId}) => demo.onboarding.get(userId) ?? {stages: {}}),
  'PUT /user-onboarding': ({demo, userId, body}) => {
    const stages = {...demo.onboarding.get(userId)?.stages, ...(body.stages as unknown as object)};
    demo.onboarding.set(userId, {stages});
    return {stages};
  },

  'GET /v2/announcement': call =>
    announcementsOf(call).map(announcement => ({
      announcement,
      count: {
        announcementId: announcement.id,
        acknowledged: announcement.AnnouncementRecipients.filter(row => row.acknowledgedAt).length,
        total: announcement.AnnouncementRecipients.length,
      },
    })),
  'GET /announcement/:id': call => announcementsOf(call).find(({id}) => id === call.parameters.id),
  'PATCH /recipient/:id': call => {
    const row = findRow(call, call.demo.announcementRecipients, call.parameters.id ?? '');
    row.isRead = true;
    if (call.body.acknowledge) row.acknowledgedAt ??= new Date().toISOString();
    return row;
  },

  'GET /v2/weeks': call => {
    const {sectionId, from = '', ascending} = call.query;
    const isWanted = (start: string) => (ascending === 'true' ? start >= from : start <= from);
    const data = ofOrganisation(call, call.demo.weeks).filter(
      week => week.sectionId === sectionId && isWanted(String(week.start)),
    );
    return {data, next: null};
  },

  'GET /join-org-requests/own': () => [],
  'GET /engagement-challenges/available': () => [],
  'GET /engagement-coins/own': ({userId}) => ({
    id: `coins-${userId}`,
    userId,
    availBalance: 0,
    EngagementCoinHistories: [],
  }),
  'GET /engagement-rewards/available': () => [],
  'GET /engagement-reward-redemption-applications/own': () => [],
};
