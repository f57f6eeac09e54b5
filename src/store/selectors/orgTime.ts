import {createSelector} from 'reselect';
import {makeMomentTzConstructor} from '../../core/dates';
import {sltOrgTimezone} from '../../profile/state/organisationDetailSelectors';

/** Makes times in the current organisation's zone. The same function for as long as the zone stays. */
export const makeOrgMomenttz = createSelector([sltOrgTimezone], makeMomentTzConstructor);

/** In minutes; east of UTC positive. */
export const getOrgTimezoneOffset = createSelector([makeOrgMomenttz], momenttz => momenttz().utcOffset());
