import type {Action} from 'redux';
import type {RootState} from '../app/rootReducer';
import {createAsyncAction} from '../core/asyncAction';
import {ApplicationFlags} from './enums';

export type ApplicationSettings = Readonly<Record<string, unknown>>;

export const fetchApplicationSettings = createAsyncAction<void, ApplicationSettings>('Fetch Application Settings');
/** Those that the service publishes to everybody, before sign-in. */
export const fetchUnauthenticatedAppFlags = createAsyncAction<void, ApplicationSettings>(
  'Fetch Unauthenticated App Flags',
);

const off: ApplicationSettings = {
  [ApplicationFlags.VANTOR_OTP_ENABLED]: false,
  [ApplicationFlags.ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED]: false,
};

export const applicationSettings = (state = off, action: Action): ApplicationSettings =>
  fetchApplicationSettings.success.match(action) || fetchUnauthenticatedAppFlags.success.match(action)
    ? {...state, ...action.payload}
    : state;

export const sltApplicationSettings = (state: RootState) => state.applicationSettings;
const isOn = (name: string) => (state: RootState) => Boolean(state.applicationSettings[name]);
/** One-time codes come from the service, not from the identity service. */
export const sltIsVantorOtpEnabled = isOn(ApplicationFlags.VANTOR_OTP_ENABLED);
export const sltIsZorvelPhoneNumberValidationEnabled = isOn(ApplicationFlags.ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED);
