import {isAnyOf} from '@reduxjs/toolkit';
import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {group, identify, track, TrackingEventTypes} from '@/core/analytics';
import {momentutc} from '@/core/dates';
import type {Organisation} from '@/model/organisation';
import type {OwnUser, User} from '@/model/user';
import type {IdentityUser} from '@/platform/services/identity';
import {
  fetchCurrentOrg,
  tappedReferralCodeCopied,
  tappedReferralLinkCopied,
  tappedReferralPageOpen,
  verifyChangePhoneNumberPin,
} from '@/store/profile/actions';
import {
  getCurrentOrg,
  isOrganisation,
  sltAuthIds,
  sltOrgAndSectionProperties,
  sltReferralProperties,
} from '@/store/profile/selectors';
import type {Dispatch, GetState} from '@/store/storeAccess';
import {addUsersSuccess, inviteUserSuccess, usersRefreshSession} from '@/store/team/actions';
import {getFirstNameFromId} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {criticalStep, stepTracker, tracker} from '@/store/tracking/tracker';
import * as actions from './actions';
import {sltCurrUser} from './selectors';

const getSegmentGroupContext = ({orgUser}: Partial<User>) => ({groupId: orgUser?.id});
const identifySegmentUser = (user: Partial<User>, account?: Partial<IdentityUser>) => {
  const {uid = '', firstName, lastName, phoneNumber, orgUser, email} = user;
  const creationTime = account?.metadata?.creationTime;
  identify(uid, {
    id: uid,
    firstName,
    lastName,
    phone: phoneNumber,
    context: getSegmentGroupContext(user),
    accessLevel: orgUser?.accessLevel,
    contractType: orgUser?.contractType,
    status: orgUser?.status,
    email,
    createdAt: creationTime ? momentutc(new Date(creationTime)).toISOString() : '',
  });
};
const groupSegment = (id: string, organisation: Organisation) => {
  const {address, photoURL, description, members, name, phoneNumber, website} = organisation;
  group(id, {
    address,
    avatar: photoURL,
    description,
    employees: Object.keys(members ?? {}).length,
    name,
    phone: phoneNumber,
    website,
  });
};

/** Records a step of signing in that a screen reports. */
export const recordAuthStep =
  (functionTriggerName: string, name: string, data?: Record<string, unknown>) =>
  (dispatch: Dispatch, getState: GetState) => {
    const {phoneNumber} = getState().session.auth;
    const step = {phoneNumber, ...data};
    dispatch(criticalStep(getState(), TrackingEventTypes.CRITICAL_FLOW_AUTH, functionTriggerName, name, step));
  };
const authStep = <Matched extends Action>(
  matches: (action: Action) => action is Matched,
  functionTriggerName: string,
  name: string,
  dataOf: (action: Matched) => object,
) =>
  stepTracker(matches, (action, state) =>
    criticalStep(state, TrackingEventTypes.CRITICAL_FLOW_AUTH, functionTriggerName, name, {...dataOf(action)}),
  );
const phoneOf = ({phoneNumber}: {phoneNumber: string}) => ({phoneNumber});

const referralEvents: Record<string, string> = {
  [tappedReferralPageOpen.type]: 'Referral Page Opened',
  [tappedReferralCodeCopied.type]: 'Referral Code Copied',
  [tappedReferralLinkCopied.type]: 'Share Referral Link',
};

const userTrackers = combineEpics(
  tracker(isAnyOf(actions.fetchOwnUser.success, actions.updatingUserSuccess), (_action, state) =>
    identifySegmentUser(sltCurrUser(state)),
  ),
  tracker(fetchCurrentOrg.success.match, (_action, state) => {
    const organisation = getCurrentOrg(state);
    if (!isOrganisation(organisation)) return;
    groupSegment(organisation.id, organisation);
    identifySegmentUser(sltCurrUser(state));
  }),
  authStep(
    actions.authAttemptEnteredNumber.match,
    'trackAuthAttemptEnteredNumberFlow',
    'Authentication Attempt - Entered Number',
    phoneOf,
  ),
  authStep(
    actions.authAttemptVerifiedNumber.match,
    'trackAuthAttemptVerifiedNumberFlow',
    'Authentication Attempt - Verified Number',
    phoneOf,
  ),
  authStep(
    actions.authAttemptInputPin.match,
    'trackAuthAttemptEnteredPinFlow',
    'Authentication Attempt - Input Pin',
    phoneOf,
  ),
  authStep(actions.authFailure.match, 'trackAuthFailureFlow', 'Authentication Failure', ({phoneNumber, error}) => ({
    phoneNumber,
    error,
  })),
  tracker(
    (action): action is Action<string> => action.type in referralEvents,
    ({type}, state) => track(referralEvents[type] ?? '', sltReferralProperties(state)),
  ),
);

const sessionTracker = stepTracker(actions.fetchOwnUser.success.match, (_action, state) => {
  track('Signed In', sltOrgAndSectionProperties(state));
  const {phoneNumber, uid: userId} = sltCurrUser(state);
  const user = {phoneNumber, userId};
  return criticalStep(
    state,
    TrackingEventTypes.CRITICAL_FLOW_AUTH,
    'trackSessionsLogin',
    'User Successfully Logged In',
    user,
  );
});

const nameOf = ({firstName, lastName}: Partial<User>) => `${firstName} ${lastName}`;
const accessLevelOf = (user: Partial<OwnUser>) => user.orgClaim?.accessLevel;

const usersTrackers = combineEpics(
  tracker(addUsersSuccess.match, ({payload: added}, state) => {
    const adder = sltCurrUser(state);
    track('User Added', {
      adderFirstName: adder.firstName,
      adderLastName: adder.lastName,
      adderAccessLevel: accessLevelOf(adder),
      usersAdded: added.map(nameOf),
      usersAddedCount: added.length,
      ...sltOrgAndSectionProperties(state),
    });
  }),
  tracker(inviteUserSuccess.match, ({payload: invited}, state) => {
    const inviter = sltCurrUser(state);
    track('Invite Sent', {
      inviterFullName: getFullName(inviter),
      inviterAccessLevel: accessLevelOf(inviter),
      usersInvited: invited.map(userId => getFirstNameFromId(state, {userId})),
      usersInvitedCount: invited.length,
      ...sltOrgAndSectionProperties(state),
    });
  }),
  tracker(usersRefreshSession.success.match, ({payload: refreshedUserId}, state) =>
    track('User Account Refreshed', {refreshedUserId, ...sltAuthIds(state)}),
  ),
  tracker(actions.updatingUserSuccess.match, ({user}, state) =>
    track('Signed Up', {...sltOrgAndSectionProperties(state), user: nameOf(user)}),
  ),
  tracker(verifyChangePhoneNumberPin.success.match, ({payload}, state) =>
    track('Changed Phone Number', {
      ...sltOrgAndSectionProperties(state),
      oldPhoneNumber: payload.oldNumber,
      newPhoneNumber: payload.newNumber,
    }),
  ),
);

/** The order matters: analytics must know the user before the first event is sent. */
export const authTrackers = combineEpics(userTrackers, sessionTracker, usersTrackers);
