import {createSelector} from 'reselect';
import type {OwnUser} from '@/model/user';
import type {RootState} from '@/store/rootReducer';
import * as access from './accessLevels';

const nobody: Partial<OwnUser> = {};

/** @public */ export const sltSessionState = ({session}: RootState) => session;
export const sltAuth = ({session}: RootState) => session.auth;
export const sltAuthState = ({session}: RootState) => session.auth.state;
/** The number of the sign-in under way. */
export const sltInputPhoneNumber = ({session}: RootState) => session.auth.phoneNumber;
export const sltEmailLinkUrl = ({session}: RootState) => session.emailLinkUrl;
export const sltTokenData = ({session}: RootState) => session.token.data;
export const sltCurrOrgId = ({session}: RootState) => session.token.orgId;
export const sltCurrAccessLevel = ({session}: RootState) => session.token.accessLevel;
export const sltIsGhostUser = ({session}: RootState) => session.token.isSuper;
export const sltIsManagerOrOwner = (state: RootState) => access.isManagerOwnerAccess(sltCurrAccessLevel(state));
export const sltIsManager = (state: RootState) => access.isManagerAccess(sltCurrAccessLevel(state));
export const sltIsSupervisor = (state: RootState) => access.isSupervisorAccess(sltCurrAccessLevel(state));
/** Owners do not count as managers here. */
export const sltIsManagerOrSupervisor = (state: RootState) => sltIsManager(state) || sltIsSupervisor(state);
export const sltIsOwner = (state: RootState) => access.isOwnerAccess(sltCurrAccessLevel(state));
export const sltIsEmployee = (state: RootState) => access.isEmployeeAccess(sltCurrAccessLevel(state));

/** An empty record while nobody is signed in. */
export const sltCurrUser = ({session}: RootState): Partial<OwnUser> => session.user ?? nobody;
export const sltCurrUserId = (state: RootState) => sltCurrUser(state).uid;
export const sltCurrUserPhoneNumber = (state: RootState) => sltCurrUser(state).phoneNumber;
/** @public */ export const sltCurrUserEmail = (state: RootState) => sltCurrUser(state).email;
export const sltCurrUserFullName = createSelector([sltCurrUser], ({firstName, lastName}) => ({
  firstName: firstName ?? '',
  lastName: lastName ?? '',
}));
export const sltIsIncompleteSignUp = (state: RootState) => sltCurrUser(state).completedSignUp !== true;
export const sltIsLoggedIn = ({session}: RootState) => session.user !== null;

export const sltIsUpdatingUser = ({session}: RootState) => session.updating;
/** @public */ export const sltSessionError = ({session}: RootState) => session.error;
export const sltIsSessionRestoring = ({session}: RootState) => session.restoring;
