import {findByPhone, normalPhone, placeOf, renewClaims, type Person} from '../demo/staff';
import {where} from '../demo/table';
import {change, Refusal, type Call, type Resource} from '../resource';
import {ONE_TIME_CODE} from '../state';
import {ownUserReply} from '../users';

type Own = Pick<Call, 'demo' | 'userId'>;

const caller = ({demo, userId}: Own) => demo.people.get(userId) as Person;
const reply = (call: Own) => ownUserReply(call.demo, caller(call));
const saveProfile = (call: Own & {body: Partial<Person['profile']>}) =>
  change(caller(call).profile, call.body, 'firstName', 'lastName', 'email', 'address', 'photoURL');

/** The number that the caller wants, whose code is on its way. */
const wantedNumber = ({state, userId, parameters: {id = ''}}: Pick<Call, 'state' | 'userId' | 'parameters'>) => {
  const phoneNumber = id === `change-${userId}` && state.phoneSessions.get(id);
  if (!phoneNumber) throw new Refusal(404, 'Nothing to confirm');
  return phoneNumber;
};

export const ownUser: Resource = {
  'GET /user-and-org-user-detail/own': reply,
  'GET /org-user-details/own': ({demo, organisationId, userId}) => placeOf(demo, organisationId, userId) ?? null,
  'POST /users/refresh-session': call => renewClaims(caller(call)),

  // stands before /users/:id, which would take it too
  'PATCH /users/own': (call: Call<Partial<Person['profile']> & {fcmToken?: string}>) => {
    const {fcmToken} = call.body;
    if (fcmToken !== undefined) {
      caller(call).fcmToken = fcmToken;
      return {fcmToken};
    }
    saveProfile(call).completedSignUp = true;
    for (const place of where(call.demo.orgUsers, {userId: call.userId, status: 'PENDING'})) place.status = 'ACTIVE';
    return {user: reply(call)};
  },
  'PATCH /users/:id': call => {
    if (call.parameters.id !== call.userId) throw new Refusal(403, 'This is somebody else’s record');
    saveProfile(call);
    return reply(call);
  },

  // a changed phone number counts once the code that was sent to it has come back
  'POST /users/start-change-number': ({state, demo, userId, body}: Call<{newNumber: string}>) => {
    const phoneNumber = normalPhone(body.newNumber);
    if (findByPhone(demo, phoneNumber)) throw new Refusal(400, 'This phone number is already in use');
    const requestId = `change-${userId}`;
    state.phoneSessions.set(requestId, phoneNumber);
    state.sent.codes.push({phoneNumber, code: ONE_TIME_CODE});
    return requestId;
  },
  'POST /users/verify-change-number/:id': (call: Call<{pinCode: string}>) => {
    const phoneNumber = wantedNumber(call);
    if (call.body.pinCode !== ONE_TIME_CODE) throw new Refusal(400, 'The PIN is not correct');
    caller(call).profile.phoneNumber = phoneNumber;
    call.state.phoneSessions.delete(`change-${call.userId}`);
    return reply(call);
  },
  'POST /users/cancel-change-number/:id': call => {
    wantedNumber(call);
    call.state.phoneSessions.delete(`change-${call.userId}`);
  },
};
