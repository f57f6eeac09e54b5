import {createSelector} from 'reselect';
import {pSltActionNames} from '@/core/propSelectors';
import {by} from '@/core/values';
import {ApplicationFlags} from '@/model/applicationSettings';
import type {RootState} from '@/store/rootReducer';

/** The two letters of the country that the phone is in: Singapore's until it is known. */
export const sltDetectedCountry = ({app: {countryCode: code}}: RootState) => code;

/** @public */ export const sltApplicationSettings = (state: RootState) => state.applicationSettings;
const isOn = (name: string) => (state: RootState) => Boolean(state.applicationSettings[name]);
/** Whether one-time codes come from this system's own service instead of the identity service. */
export const sltIsVantorOtpEnabled = isOn(ApplicationFlags.VANTOR_OTP_ENABLED);
export const sltIsZorvelPhoneNumberValidationEnabled = isOn(ApplicationFlags.ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED);

/** @public */ export const sltLanguagesRoot = (state: RootState) => state.languages;
export const sltLanguages = (state: RootState) => state.languages.languages;
export const sltPreAuthLanguage = (state: RootState) => state.languages.preauthLanguage;
export const sltLanguagesSortedByOrder = createSelector([sltLanguages], list =>
  Object.values(list).sort(by(({order}) => order)),
);

const familyOf = (actionName: string) => actionName.split(':', 1)[0] ?? '';

/** Whether one of the named operations is in flight. A name is a request's type or a thunk's prefix. */
export const sltIsLoadingByActionName = (state: RootState, properties: {actionNames: readonly string[]}) =>
  pSltActionNames(state, properties).some(name => state.loading[familyOf(name)] ?? false);

/** Whether an operation has been answered since the session began, and is not running again. */
export const sltHasEnded = (state: RootState, actionName: string) => state.loading[familyOf(actionName)] === false;

export const sltHasHms = ({device}: RootState) => device.hasHms;
export const sltHasGms = ({device}: RootState) => device.hasGms;

export const sltErrorToast = (state: RootState) => state.errorToast.toast;

export const getModalType = (state: RootState) => state.modal.type;
export const getModalProps = (state: RootState) => state.modal.props;
