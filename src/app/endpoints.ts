import {applicationSettings} from '../store/endpoints/applicationSettings';
import {listCasuals} from '../store/endpoints/casuals';
import {languages} from '../store/endpoints/languages';

/** The calls to the service, by resource: what every epic is given. */
export const epicDependencies = {
  applicationSettings,
  talvio: {orgUserDetails: {listCasuals}},
  languages,
};

export type EpicDependencies = typeof epicDependencies;
