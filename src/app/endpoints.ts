import {orgDetail, organisations} from '../profile/endpoints/organisations';
import {userSettings} from '../profile/endpoints/userSettings';
import {applicationSettings} from '../store/endpoints/applicationSettings';
import {listCasuals} from '../store/endpoints/casuals';
import {languages} from '../store/endpoints/languages';
import {orgUserDetail} from '../team/endpoints/roles';
import {sections} from '../team/endpoints/sections';

/** The calls to the service, by resource: what every epic is given. */
export const epicDependencies = {
  applicationSettings,
  talvio: {orgUserDetails: {listCasuals}},
  languages,
  orgDetail,
  organisations,
  orgUserDetail,
  sections,
  userSettings,
};

export type EpicDependencies = typeof epicDependencies;
