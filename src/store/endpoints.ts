import {applicationSettingsApi} from '@/store/app/applicationSettingsApi';
import {languagesApi} from '@/store/app/languagesApi';
import {cicoApi} from '@/store/cico/cicoApi';
import {claimsApi} from '@/store/claims/claimsApi';
import {payrunsApi} from '@/store/claims/payslipsApi';
import {appraisalsApi} from '@/store/engagement/appraisals/appraisalsApi';
import {
  challengesApi,
  coinsApi,
  rewardRedemptionApplicationsApi,
  rewardRedemptionHistoriesApi,
  rewardsApi,
} from '@/store/engagement/engagementApi';
import {joinOrgRequestsApi, userOnboardingApi} from '@/store/onboarding/onboardingApi';
import {calendarApi} from '@/store/profile/calendarApi';
import {orgDetailApi, organisationsApi} from '@/store/profile/organisationsApi';
import {referralRewardsApi} from '@/store/profile/referralRewardsApi';
import {userSettingsApi} from '@/store/profile/userSettingsApi';
import {shiftRequestsApi} from '@/store/schedule/employee/shiftRequestsApi';
import {notesApi} from '@/store/schedule/grid/notesApi';
import {shiftCategoriesApi} from '@/store/schedule/shifts/shiftCategoriesApi';
import {shiftsApi} from '@/store/schedule/shifts/shiftsApi';
import {weeksApi} from '@/store/schedule/weeks/weeksApi';
import {sectionsApi} from '@/store/sections/sectionsApi';
import {sectionSalesStatApi} from '@/store/storefront/sectionSalesStatApi';
import {listCasuals} from '@/store/team/casualsApi';
import {orgUserDetailApi} from '@/store/team/rolesApi';
import {clockRequestsApi} from '@/store/timesheet/requests/clockRequestsApi';
import {workMoreRequestsApi} from '@/store/timesheet/requests/workMoreRequestsApi';
import {clockRecordsApi} from '@/store/timesheet/timecard/clockRecordsApi';
import {specialTagsApi} from '@/store/timesheet/timecard/specialTagsApi';
import {shiftRecordsApi, timesheetsApi} from '@/store/timesheet/timesheetsApi';
import {announcementsApi, announcementRecipientsApi} from '@/store/wall/announcementsApi';

/** The calls to the service, by resource. Every epic is given them. */
export const epicDependencies = {
  announcement: announcementsApi,
  announcementRecipient: announcementRecipientsApi,
  applicationSettings: applicationSettingsApi,
  engagement: {
    appraisals: appraisalsApi,
    challenges: challengesApi,
    coins: coinsApi,
    rewards: rewardsApi,
    rewardRedemptionApplications: rewardRedemptionApplicationsApi,
    rewardRedemptionHistories: rewardRedemptionHistoriesApi,
  },
  joinOrgRequests: joinOrgRequestsApi,
  cico: cicoApi,
  claimsModule: claimsApi,
  clockRecords: clockRecordsApi,
  clockRequests: clockRequestsApi,
  talvio: {orgUserDetails: {listCasuals}},
  languages: languagesApi,
  notes: notesApi,
  orgDetail: orgDetailApi,
  organisations: organisationsApi,
  orgUserDetail: orgUserDetailApi,
  payroll: {payruns: payrunsApi},
  referralRewards: referralRewardsApi,
  sections: sectionsApi,
  sectionSalesStat: sectionSalesStatApi,
  shiftAvailiabilityRequests: shiftRequestsApi,
  shiftCategories: shiftCategoriesApi,
  shiftRecords: shiftRecordsApi,
  shifts: shiftsApi,
  specialTags: specialTagsApi,
  syncCalendar: calendarApi,
  timesheets: timesheetsApi,
  userOnboarding: userOnboardingApi,
  userSettings: userSettingsApi,
  weeks: weeksApi,
  workMoreRequests: workMoreRequestsApi,
};

export type EpicDependencies = typeof epicDependencies;
