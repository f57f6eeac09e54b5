import {combineReducers, type Action} from 'redux';
import {fetchCountryCode, minuteBegan} from './actions';

const FALLBACK_COUNTRY = 'SG';

const countryCode = (state = FALLBACK_COUNTRY, action: Action) => {
  if (fetchCountryCode.success.match(action)) return action.payload || FALLBACK_COUNTRY;
  return fetchCountryCode.failure.match(action) ? FALLBACK_COUNTRY : state;
};

/** Nobody reads it: by its change the store makes everything look at the clock that depends on the present time. */
const minute = (state = 0, action: Action) => (minuteBegan.match(action) ? action.payload : state);

export const app = combineReducers({countryCode, minute});
