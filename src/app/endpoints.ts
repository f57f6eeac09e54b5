import {cico} from '../cico/endpoints/cico';
import {claimsModule} from '../claims/endpoints/claims';
import {payruns} from '../claims/endpoints/payslips';
import * as engagement from '../engagement/endpoints/engagement';
import {joinOrgRequests, userOnboarding} from '../onboarding/endpoints/onboarding';
import {syncCalendar} from '../profile/endpoints/calendar';
import {orgDetail, organisations} from '../profile/endpoints/organisations';
import {referralRewards} from '../profile/endpoints/referralRewards';
import {userSettings} from '../profile/endpoints/userSettings';
import {notes} from '../schedule/endpoints/notes';
import {shiftCategories} from '../schedule/endpoints/shiftCategories';
import {shiftAvailiabilityRequests} from '../schedule/endpoints/shiftRequests';
import {shifts} from '../schedule/endpoints/shifts';
import {weeks} from '../schedule/endpoints/weeks';
import {applicationSettings} from '../store/endpoints/applicationSettings';
import {languages} from '../store/endpoints/languages';
import {sectionSalesStat} from '../storefront/endpoints/sectionSalesStat';
import {listCasuals} from '../team/endpoints/casuals';
import {orgUserDetail} from '../team/endpoints/roles';
import {sections} from '../team/endpoints/sections';
import {clockRecords} from '../timesheet/endpoints/clockRecords';
import {clockRequests} from '../timesheet/endpoints/clockRequests';
import {specialTags} from '../timesheet/endpoints/specialTags';
import {shiftRecords, timesheets} from '../timesheet/endpoints/timesheets';
import {workMoreRequests} from '../timesheet/endpoints/workMoreRequests';
import {announcement, announcementRecipient} from '../wall/endpoints/announcements';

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
