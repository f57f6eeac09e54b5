import type {Action} from 'redux';
import type {OwnUser, TokenClaims} from '@/model/user';
import {verifyChangePhoneNumberPin} from '@/store/profile/actions';
import * as actions from './actions';
import {AUTH_STATES, type AuthAttempt} from './authState';

/** Where the phone keeps the address that a sign-in link was sent to. */
export const EMAIL_LINK_LOGIN_STORAGE_KEY = 'emailLinkLogin';
/** Half-written reviews are kept under keys that begin so. They are removed when the user signs out. */
export const REVIEW_DRAFT = 'review-';

interface SessionState {
  readonly auth: Partial<AuthAttempt>;
  /** The session is being restored, or the own user loaded. */
  readonly restoring: boolean;
  readonly user: OwnUser | null;
  readonly error: unknown;
  readonly token: TokenClaims;
  readonly updating: boolean;
  /** A sign-in link that arrived and waits to be verified. */
  readonly emailLinkUrl: string | null;
}

const initialState: SessionState = {
  auth: {state: AUTH_STATES.NO_AUTH, phoneNumber: '', confirmResultFunc: null, customToken: null},
  restoring: true,
  user: null,
  error: null,
  token: {orgId: '', accessLevel: '', data: ''},
  updating: false,
  emailLinkUrl: null,
};

const withUser = (state: SessionState, fields: Partial<OwnUser>): SessionState => ({
  ...state,
  user: {...state.user, ...fields} as OwnUser,
  updating: false,
});

export const session = (state = initialState, action: Action<string>): SessionState => {
  if (actions.updatingUser.match(action) || actions.updatingProfilePic.match(action)) return {...state, updating: true};
  if (actions.updatingUserSuccess.match(action)) return withUser(state, action.user);
  if (actions.updatingProfilePicSuccess.match(action)) return withUser(state, {photoURL: action.profilePic});
  if (actions.updatingProfilePicError.match(action)) return {...state, error: action.error, updating: false};
  if (action.type === actions.UPDATING_USER_FAILURE) return {...state, updating: false};
  if (actions.authStateChange.match(action)) {
    // a new confirmation begins a new attempt; anything else leaves the pending one in place
    return {...state, auth: action.auth.confirmResultFunc ? action.auth : {...state.auth, ...action.auth}};
  }
  if (actions.setSessionToken.match(action)) return {...state, token: action.tokenComponents};
  if (actions.fetchOwnUser.request.match(action)) return {...state, restoring: true};
  if (actions.fetchOwnUser.success.match(action)) {
    return {...state, restoring: false, user: action.payload, error: null};
  }
  if (actions.fetchOwnUser.failure.match(action)) return {...initialState, error: action.payload, restoring: false};
  if (verifyChangePhoneNumberPin.success.match(action)) return {...state, user: action.payload.user};
  if (actions.sessionLogout.match(action)) {
    return {...initialState, restoring: false, emailLinkUrl: state.emailLinkUrl};
  }
  if (actions.authAttemptEmailLink.match(action)) return {...state, emailLinkUrl: action.payload};
  if (actions.authResetEmailLink.match(action)) return {...state, emailLinkUrl: null};
  return state;
};
