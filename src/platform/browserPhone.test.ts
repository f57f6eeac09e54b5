/*
 * Tests the pretended phone through the platform modules that read it. The first test loads its
 * own copy of the phone, while the others share the imported one, whose state carries over from
 * test to test. Their order matters for that reason: the last one leaves location denied, which
 * would break the position test if it ran earlier.
 */
import {onBackPress} from './backButton';
import {phone} from './browserPhone';
import {getContacts} from './contacts';
import {onLink} from './links';
import {watchPosition, type Position} from './location';
import {requestPermission} from './permissions';
import {PositionErrorCode} from './positionError';

const never = () => {
  throw new Error('Called');
};
const denied = {code: PositionErrorCode.PERMISSION_DENIED};

test('values that a page script sets before the app starts replace the phone’s first values', () => {
  // The phone reads `window.phone` once, while its module loads, so the values are set first and a
  // fresh copy is loaded after them.
  jest.isolateModules(() => {
    Object.assign(window, {phone: {wifi: null, permissions: {camera: 'denied'}, position: {mocked: true}}});
    const {phone: started} = jest.requireActual<{phone: typeof phone}>('./browserPhone');
    expect(started).toMatchObject({
      platform: 'android',
      wifi: null,
      permissions: {camera: 'denied', location: 'granted'},
      position: {latitude: 1.3048, longitude: 103.8318, mocked: true},
    });
    expect(window.phone).toBe(started);
  });
});

test('a listener hears of each change until it is removed', async () => {
  const positions: Position[] = [];
  const links: string[] = [];
  const stops = [watchPosition(position => positions.push(position), never), onLink(link => links.push(link))];
  // Lets the first position, 1.3048, arrive before the changes begin.
  await new Promise(setImmediate);
  phone.set({position: {latitude: 35.67, longitude: 139.76}});
  phone.set({link: 'rostiva://day'});
  phone.set({link: 'rostiva://day'});
  stops.forEach(stop => stop());
  phone.set({position: {latitude: 0}, link: 'rostiva://late'});
  // One first report and three changes make four entries. A change of the link alone also reports
  // the position, which is why 35.67 occurs three times; the last `set` comes after the removal
  // and adds nothing.
  expect(positions.map(({latitude}) => latitude)).toEqual([1.3048, 35.67, 35.67, 35.67]);
  expect(links).toEqual(['rostiva://day', 'rostiva://day']);
});

test('the newest listener gets the back key first, and can keep it from the others', () => {
  const heard: string[] = [];
  // `push` returns the new length, which is at least 1, so the listener's answer is simply
  // `keeps`.
  const listen = (name: string, keeps: boolean) => onBackPress(() => heard.push(name) > 0 && keeps);
  const stops = [listen('stack', true), listen('screen', true), listen('form', false)];
  phone.press('back');
  // The form is newest but lets the key pass, the screen keeps it, and the stack hears nothing
  // until the screen is removed.
  expect(heard).toEqual(['form', 'screen']);
  stops[1]?.();
  phone.press('back');
  expect(heard.slice(2)).toEqual(['form', 'stack']);
  stops.forEach(stop => stop());
});

test('a denied permission makes a call fail; an undecided one is granted on request', async () => {
  phone.set({permissions: {location: 'denied', contacts: 'undetermined'}});
  const error = new Promise(resolve => watchPosition(never, resolve));
  await expect(error).resolves.toMatchObject(denied);
  await expect(getContacts()).rejects.toThrow('denied');
  // An undetermined permission counts as missing until it is requested, as the rejection above
  // shows.
  expect(await requestPermission('contacts')).toBe(true);
  expect(await getContacts()).toHaveLength(3);
});
