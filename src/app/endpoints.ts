import {cico} from '../cico/endpoints/cico';
import {claimsModule} from '../claims/endpoints/claims';
import {payruns} from '../claims/endpoints/payslips';
import * as engagement from '../engagement/endpoints/engagement';
import {joinOrgRequests, userOnboarding} from '../onboarding/endpoints/onboarding';
import {orgDetail, organisations} from '../profile/endpoints/organisations';
import {userSettings} from '../profile/endpoints/userSettings';
import {notes} from '../schedule/endpoints/notes';
import {shiftCategories} from '../schedule/endpoints/shiftCategories';
import {shiftAvailiabilityRequests} from '../schedule/endpoints/shiftRequests';
import {shifts} from '../schedule/endpoints/shifts';
import {weeks} from '../schedule/endpoints/weeks';
import {applicationSettings} from '../store/endpoints/applicationSettings';
import {listCasuals} from '../store/endpoints/casuals';
import {languages} from '../store/endpoints/languages';
import {sectionSalesStat} from '../storefront/endpoints/sectionSalesStat';
import {orgUserDetail} from '../team/endpoints/roles';
import {sections} from '../team/endpoints/sections';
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
  talvio: {orgUserDetails: {listCasuals}},
  languages,
  notes,
  orgDetail,
  organisations,
  orgUserDetail,
  payroll: {payruns},
  sections,
  sectionSalesStat,
  shiftAvailiabilityRequests,
  shiftCategories,
  shifts,
  userOnboarding,
  userSettings,
  weeks,
};

export type EpicDependencies = typeof epicDependencies;
