import {createAction} from '@reduxjs/toolkit';
import {createAsyncAction} from '@/core/asyncAction';
import type {OwnUser, TokenClaims} from '@/model/user';
import type {AuthAttempt} from './authState';

/** Fetches the user's own record. The request carries the ID token for the call. */
export const fetchOwnUser = createAsyncAction<string, OwnUser>('Fetch Own User');
export const refreshSelf = createAsyncAction('Refresh Self');

/** Makes an action whose fields stand beside its type, not in a payload. */
const plain = <Type extends string, Fields extends object, Arguments extends readonly unknown[]>(
  type: Type,
  fieldsOf: (...values: Arguments) => Fields,
) =>
  Object.assign((...values: Arguments) => ({type, ...fieldsOf(...values)}), {
    type,
    match: (action: unknown): action is Fields & {type: Type} => (action as {type?: string}).type === type,
  });
const none = () => ({});
const phone = (phoneNumber: string) => ({phoneNumber});

export const authStateChange = plain('AUTH_STATE_CHANGE', (auth: Partial<AuthAttempt>) => ({auth}));
export const authAttemptEnteredNumber = plain('AUTH_ATTEMPT_ENTERED_NUMBER', phone);
export const authAttemptVerifiedNumber = plain('AUTH_ATTEMPT_VERIFIED_NUMBER', phone);
/** The code itself is never part of an action. */
export const authAttemptInputPin = plain('AUTH_ATTEMPT_INPUT_PIN', phone);
export const authFailure = plain('AUTH_FAILURE', (phoneNumber: string, error: string) => ({phoneNumber, error}));
export const authAttemptEmailLink = createAction<string>('AUTH_ATTEMPT_EMAIL_LINK');
export const authResetEmailLink = createAction('AUTH_RESET_EMAIL_LINK');

export const sessionLogout = plain('SESSION_LOGOUT', (user: OwnUser | null) => ({meta: {user}}));
export const setSessionToken = plain('SESSION_TOKEN_RECEIVED', (tokenComponents: TokenClaims) => ({tokenComponents}));

export const updatingUser = plain('UPDATING_USER', none);
export const updatingUserSuccess = plain('UPDATING_USER_SUCCESS', (user: Partial<OwnUser>) => ({user}));
export const updatingProfilePic = plain('UPDATING_PROFILE_PIC', none);
export const updatingProfilePicSuccess = plain('UPDATING_PROFILE_PIC_SUCCESS', (profilePic: string) => ({profilePic}));
export const updatingProfilePicError = plain('UPDATING_PROFILE_PIC_ERROR', (error: string) => ({error}));
/** The type of the error toast after a failed update. */
export const UPDATING_USER_FAILURE = 'UPDATING_USER_FAILURE';

/** @public */ export const authActions = {
  fetchOwnUser,
  refreshSelf,
  authStateChange,
  authAttemptEnteredNumber,
  authAttemptVerifiedNumber,
  authAttemptInputPin,
  authFailure,
  authAttemptEmailLink,
  authResetEmailLink,
  sessionLogout,
  setSessionToken,
  updatingUser,
  updatingUserSuccess,
  updatingProfilePic,
  updatingProfilePicSuccess,
  updatingProfilePicError,
};
