/*
 * Lets callers read and change what belongs to themselves: profile, phone number, settings,
 * onboarding stages and calendar. The handlers reach the person through caller, and those with a
 * user id in the path compare it with the caller's first. A phone number changes in two calls,
 * with the wanted number kept in state.phoneSessions between them. Replies about the user are
 * built afresh by ownUserReply after the change.
 */
import {randomUUID} from 'node:crypto';
import type {UserSettings} from '@/model/userSettings';
import {findByPhone, normalPhone, placeOf, renewClaims, type Person} from '../demo/staff';
import {where} from '../demo/table';
import {change, forManagers, Refusal, type Call, type Resource} from '../resource';
import {ONE_TIME_CODE} from '../state';
import {ownUserReply} from '../userReplies';
import {languages} from './fixedReplies';

/**
 * What the helpers need of a call, so that handlers with differently typed bodies can share them.
 */
type Own = Pick<Call, 'demo' | 'userId'>;

/**
 * The cast takes for granted that the caller has a person record; the helpers built on this do not
 * check for it.
 */
const caller = ({demo, userId}: Own) => demo.people.get(userId) as Person;
const reply = (call: Own) => ownUserReply(call.demo, caller(call));
const saveProfile = (call: Own & {body: Partial<Person['profile']>}) =>
  change(caller(call).profile, call.body, 'firstName', 'lastName', 'email', 'address', 'photoURL');

/** The number that the caller wants to change to, and to which a code was sent. */
const wantedNumber = ({state, userId, parameters: {id = ''}}: Pick<Call, 'state' | 'userId' | 'parameters'>) => {
  // The id must be the caller's own, so u6 can confirm "change-u6" and no other. A missing id
  // fails the comparison as well.
  const phoneNumber = id === `change-${userId}` && state.phoneSessions.get(id);
  if (!phoneNumber) throw new Refusal(404, 'Nothing to confirm');
  return phoneNumber;
};

/**
 * Reading and writing both start here, so one check covers the two.
 */
const ownSettings = (call: Own & Pick<Call, 'parameters'>) => {
  if (call.parameters.id !== call.userId) throw new Refusal(403, 'These are somebody else’s settings');
  return caller(call).settings;
};
/**
 * Prefers the exact code, then the first one with the same base language, then English. If "zh-TW"
 * is not listed, a listed "zh-CN" would be taken.
 */
const closestLanguage = (wanted: string) => {
  const codes = languages.map(({code}) => code);
  const [base] = wanted.split('-');
  return codes.find(code => code === wanted) ?? codes.find(code => code.split('-')[0] === base) ?? 'en';
};

/** The caller's own profile, phone number, settings and calendar. */
export const ownUser: Resource = {
  'GET /user-and-org-user-detail/own': reply,
  'GET /org-user-details/own': ({demo, organisationId, userId}) => placeOf(demo, organisationId, userId) ?? null,
  'POST /users/refresh-session': call => renewClaims(caller(call)),

  // stands before /users/:id, which would take it too
  'PATCH /users/own': (call: Call<Partial<Person['profile']> & {fcmToken?: string}>) => {
    const {fcmToken} = call.body;
    // A call that carries a token stores just that and returns, so it neither touches the profile
    // nor completes the sign-up.
    if (fcmToken !== undefined) {
      caller(call).fcmToken = fcmToken;
      return {fcmToken};
    }
    // Saving the profile is what completes the sign-up, and the places that were waiting for it
    // become active below.
    saveProfile(call).completedSignUp = true;
    for (const place of where(call.demo.orgUsers, {userId: call.userId, status: 'PENDING'})) place.status = 'ACTIVE';
    return {user: reply(call)};
  },
  'PATCH /users/:id': call => {
    if (call.parameters.id !== call.userId) throw new Refusal(403, 'This is somebody else’s record');
    saveProfile(call);
    return reply(call);
  },

  // a new phone number counts once the code that was sent to it has come back
  'POST /users/start-change-number': ({state, demo, userId, body}: Call<{newNumber: string}>) => {
    // Brought to one form first, so that the same number written differently is still found to be
    // in use.
    const phoneNumber = normalPhone(body.newNumber);
    if (findByPhone(demo, phoneNumber)) throw new Refusal(400, 'This phone number is already in use');
    // One id for each person, so starting again replaces the number wanted before.
    const requestId = `change-${userId}`;
    state.phoneSessions.set(requestId, phoneNumber);
    state.sent.codes.push({phoneNumber, code: ONE_TIME_CODE});
    return requestId;
  },
  'POST /users/verify-change-number/:id': (call: Call<{pinCode: string}>) => {
    const phoneNumber = wantedNumber(call);
    // A wrong PIN leaves the wanted number in place, and the caller can try again.
    if (call.body.pinCode !== ONE_TIME_CODE) throw new Refusal(400, 'The PIN is not correct');
    caller(call).profile.phoneNumber = phoneNumber;
    // Removed once used, so the same change cannot be confirmed twice.
    call.state.phoneSessions.delete(`change-${call.userId}`);
    return reply(call);
  },
  'POST /users/cancel-change-number/:id': call => {
    // Called for its check alone: cancelling without a pending change is answered with 404.
    wantedNumber(call);
    call.state.phoneSessions.delete(`change-${call.userId}`);
  },

  'GET /user/:id/settings': ownSettings,
  'PATCH /user/:id/settings': (call: Call<Partial<UserSettings>>) => {
    // A null among these values is replaced below; for u6 the referral code becomes KOPIU6.
    const own = change(ownSettings(call), call.body, 'languageCode', 'referralCode', 'enableMobileShakeInteraction');
    // the app sends null for a value that the service is to choose
    if (call.body.referralCode === null) own.referralCode = `KOPI${call.userId.toUpperCase()}`;
    if (call.body.languageCode === null) own.languageCode = closestLanguage(call.language);
    return own;
  },
  'GET /user-onboarding': forManagers(call => ({stages: caller(call).stages})),
  'PUT /user-onboarding': forManagers((call: Call<{stages: Record<string, boolean>}>) => ({
    stages: Object.assign(caller(call).stages, call.body.stages),
  })),

  // the external calendar that holds the caller's shifts
  'GET /calendar/retrieve': ({demo, userId}) => ({calendarId: demo.calendars.get(userId) ?? ''}),
  'POST /calendar/create': ({demo, userId}) => {
    // Creating a calendar again returns the id that exists. After a deletion a new one is made.
    const calendarId = demo.calendars.get(userId) ?? `${randomUUID()}@group.calendar.example`;
    demo.calendars.set(userId, calendarId);
    return {calendarId};
  },
  'POST /calendar/delete': ({demo, userId}) => {
    demo.calendars.delete(userId);
  },
};
