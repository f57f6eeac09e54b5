import {phone} from '@/platform/browserPhone';
import {getMessagingToken} from './pushToken';

test('an iPhone gives no push token, since the service can send to no token of Apple', async () => {
  expect(await getMessagingToken()).toBe('browser-push-token');
  phone.platform = 'ios';
  expect(await getMessagingToken()).toBeUndefined();
});
