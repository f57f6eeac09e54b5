import {combineReducers, type Action} from 'redux';
import type {RootState} from '../app/rootReducer';
import {createAsyncAction} from '../core/asyncAction';

const FALLBACK_COUNTRY = 'SG';

/** Detects the country that the phone is in. */
export const fetchCountryCode = createAsyncAction<void, string>('Fetch Country Code');

const countryCode = (state = FALLBACK_COUNTRY, action: Action) => {
  if (fetchCountryCode.success.match(action)) return action.payload || FALLBACK_COUNTRY;
  return fetchCountryCode.failure.match(action) ? FALLBACK_COUNTRY : state;
};

export const app = combineReducers({countryCode});

/** Two letters; Singapore until it is known. */
export const sltDetectedCountry = ({app: {countryCode: code}}: RootState) => code;
