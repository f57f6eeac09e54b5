/*
 * Changes the caller's phone number in two steps: the first stores the wanted number under an id
 * made from the user id and records a code as sent, the second compares both and writes the number
 * to the person.
 */
import {Refusal, type Resource} from '../resource';
import {ONE_TIME_CODE} from '../state';
import {own} from './users';

/** A changed phone number counts once the code that was sent to it has come back. */
export const profile: Resource = {
  'POST /users/start-change-number': ({state, demo, userId, body}) => {
    const phoneNumber = String(body.newNumber);
    // Numbers are compared exactly as they are written.
    if ([...demo.people.values()].some(person => person.phoneNumber === phoneNumber)) {
      throw new Refusal(400, 'This phone number is already in use');
    }
    const requestId = `change-${userId}`;
    state.phoneSessions.set(requestId, phoneNumber);
    state.sent.codes.push({phoneNumber, code: ONE_TIME_CODE});
    return requestId;
  },
  'POST /users/verify-change-number/:id': call => {
    const {state, demo, userId, parameters, body} = call;
    const phoneNumber = state.phoneSessions.get(parameters.id ?? '');
    const person = demo.people.get(userId);
    // The number has to be sent again and must equal the stored one.
    if (!person || !phoneNumber || phoneNumber !== body.newNumber) throw new Refusal(404, 'Nothing to confirm');
    // Checked before the person is changed, so a wrong PIN leaves the old number.
    if (body.pinCode !== ONE_TIME_CODE) throw new Refusal(400, 'The PIN is not correct');
    person.phoneNumber = phoneNumber;
    return own(call);
  },
  'POST /users/cancel-change-number/:id': ({state, parameters}) => {
    state.phoneSessions.delete(parameters.id ?? '');
  },
};
