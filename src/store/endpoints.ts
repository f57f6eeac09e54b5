import {applicationSettings} from '@/store/app/applicationSettingsApi';
import {languages} from '@/store/app/languagesApi';
import {cico} from '@/store/cico/cicoApi';
import {claimsModule} from '@/store/claims/claimsApi';
import {payruns} from '@/store/claims/payslipsApi';
import * as engagement from '@/store/engagement/engagementApi';
import {joinOrgRequests, userOnboarding} from '@/store/onboarding/onboardingApi';
import {syncCalendar} from '@/store/profile/calendarApi';
import {orgDetail, organisations} from '@/store/profile/organisationsApi';
import {referralRewards} from '@/store/profile/referralRewardsApi';
import {userSettings} from '@/store/profile/userSettingsApi';
import {shiftAvailiabilityRequests} from '@/store/schedule/employee/shiftRequestsApi';
import {notes} from '@/store/schedule/grid/notesApi';
import {shiftCategories} from '@/store/schedule/shifts/shiftCategoriesApi';
import {shifts} from '@/store/schedule/shifts/shiftsApi';
import {weeks} from '@/store/schedule/weeks/weeksApi';
import {sectionSalesStat} from '@/store/storefront/sectionSalesStatApi';
import {listCasuals} from '@/store/team/casualsApi';
import {orgUserDetail} from '@/store/team/rolesApi';
import {sections} from '@/store/team/sectionsApi';
import {clockRequests} from '@/store/timesheet/requests/clockRequestsApi';
import {workMoreRequests} from '@/store/timesheet/requests/workMoreRequestsApi';
import {clockRecords} from '@/store/timesheet/timecard/clockRecordsApi';
import {specialTags} from '@/store/timesheet/timecard/specialTagsApi';
import {shiftRecords, timesheets} from '@/store/timesheet/timesheetsApi';
import {announcement, announcementRecipient} from '@/store/wall/announcementsApi';

/** The calls to the service, by resource: what every epic is given. */
export const epicDependencies = {
  announcement,
  announcementRecipient,
  applicationSettings,
  engagement,
  joinOrgRequests,
  cico,
  claimsModule,
  clockRecords,
  clockRequests,
  talvio: {orgUserDetails: {listCasuals}},
  languages,
  notes,
  orgDetail,
  organisations,
  orgUserDetail,
  payroll: {payruns},
  referralRewards,
  sections,
  sectionSalesStat,
  shiftAvailiabilityRequests,
  shiftCategories,
  shiftRecords,
  shifts,
  specialTags,
  syncCalendar,
  timesheets,
  userOnboarding,
  userSettings,
  weeks,
  workMoreRequests,
};

export type EpicDependencies = typeof epicDependencies;
