import {combineReducers, type Action} from 'redux';
import {fetchCountryCode} from './actions';

const FALLBACK_COUNTRY = 'SG';

const countryCode = (state = FALLBACK_COUNTRY, action: Action) => {
  if (fetchCountryCode.success.match(action)) return action.payload || FALLBACK_COUNTRY;
  return fetchCountryCode.failure.match(action) ? FALLBACK_COUNTRY : state;
};

export const app = combineReducers({countryCode});
