import {fetchUnauthenticatedAppFlags} from '@/store/app/actions';
import {configureStore, type Store} from '@/store/store';
import {startWire, until} from '@/testing/wire';
import {fetchOwnUser} from './actions';
import {onSendOtp, onValidateOtp} from './signIn';
import {onAuthTokenUpdate} from './token';

const LIMIT =
  'You have exceeded the maximum number of login attempts in the span of 1 hour. Please try again after a while.';
const refusal = (message: string, status = 400) => ({status, body: {statusCode: status, message}});
const number = '+6581000004';

let wire: Awaited<ReturnType<typeof startWire>>;
let store: Store;
beforeEach(async () => {
  wire = await startWire({'POST /otp/request': {body: {}}});
  ({store} = configureStore());
  store.dispatch(fetchUnauthenticatedAppFlags.success({VANTOR_OTP_ENABLED: true}));
});
afterEach(() => wire.stop());
const attempt = () => store.getState().session.auth;

test.each([
  ['a code is sent', {body: {}}, 'SENT', ''],
  ['too many were asked for', refusal(LIMIT, 429), 'ERROR_TOO_MANY_REQUESTS', ''],
  ['the number is refused', refusal('Unknown number'), 'UNKNOWN_ERROR', 'Unknown number'],
])('%s', async (_case, answer, state, toast) => {
  wire.answers['POST /otp/request'] = answer;
  await store.dispatch(onSendOtp(number));
  expect(attempt()).toMatchObject({state, phoneNumber: number});
  expect(store.getState().errorToast.toast?.message ?? '').toBe(toast);
  expect(wire.calls[0]?.headers.authorization).toBeUndefined();
});

test.each([
  ['a wrong code can be corrected', refusal('Invalid OTP'), 'ERROR_INCORRECT_OTP'],
  ['a code that nobody checked is not called wrong', refusal('Out of order', 503), 'SENT'],
  ['nor one that did not arrive', {drop: true}, 'SENT'],
])('%s', async (_case, answer, state) => {
  wire.answers['POST /otp/verify'] = answer;
  await store.dispatch(onSendOtp(number));
  await store.dispatch(onValidateOtp(number, '000000'));
  expect(attempt()).toMatchObject({state, phoneNumber: number});
  const kept = JSON.stringify(store.getState().criticalFlowTrackings);
  expect(kept).toContain('Authentication Attempt - Input Pin');
  expect(kept).not.toContain('000000');
});

test('a start that gets no record of its user ends where one signs in', async () => {
  wire.answers['GET /user-and-org-user-detail/own'] = {body: ''};
  store.dispatch(fetchOwnUser.request('token'));
  await until(() => !store.getState().session.restoring);
  expect(store.getState().session.user).toBeNull();
});

test('the app that starts while its user changes organisation still gets to know the user', async () => {
  const tokenOf = (orgId: string) => `.${btoa(JSON.stringify({orgId, accessLevel: 'manager'}))}.`;
  const own = 'GET /user-and-org-user-detail/own';
  wire.answers[own] = () => new Promise(() => {});
  store.dispatch(onAuthTokenUpdate(tokenOf('kopi')));
  store.dispatch(fetchOwnUser.request(tokenOf('kopi')));
  await until(() => wire.calls.length === 1);
  wire.answers[own] = {body: {uid: 'u1'}};
  store.dispatch(onAuthTokenUpdate(tokenOf('matcha')));
  await until(() => !store.getState().session.restoring);
  expect(store.getState().session.user).toEqual({uid: 'u1'});
});
