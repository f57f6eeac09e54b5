// In a browser the app runs on a pretended phone, whose state is kept here: where it is, what its camera sees, what its
// user allows. The `x.web.ts` modules read it, and `window.phone.set({…})` changes it. No build for phones contains it.
import orchard from '../../service/demo/orchard.json';
import type {Contact} from './contacts';
import type {Position} from './location';
import type {PermissionName} from './permissions';
import type {WifiNetwork} from './wifi';

type PermissionState = 'granted' | 'denied' | 'undetermined';
interface PhoneState {
  platform: 'android' | 'ios';
  permissions: Record<PermissionName, PermissionState>;
  /** Whether location is switched on in the phone's settings. */
  isLocationOn: boolean;
  /** Null while the phone can't tell where it is. */
  position: Position | null;
  wifi: WifiNetwork | null;
  nearbyWifi: readonly WifiNetwork[];
  /** Why the camera can't start, if it can't. */
  cameraError: string | null;
  /** The text held before the camera. */
  qr: string | null;
  /** The picture that camera and library give, as a data address. */
  photo: string;
  contacts: readonly Contact[];
  /** A link that opens the app. */
  link: string | null;
}
type PhoneChange = Partial<Omit<PhoneState, 'permissions' | 'position'>> & {
  permissions?: Partial<PhoneState['permissions']>;
  position?: Partial<Position> | null;
};
interface Phone extends PhoneState {
  set(change: PhoneChange): void;
  press(key: 'back'): void;
  shake(): void;
}
declare global {
  interface Window {
    phone: Phone;
  }
}

/** A drawing of a cup of coffee. */
const samplePhoto =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAMAAAADAAgMAAAAvsoSUAAAADFBMVEUTfL1vQiv////V7vDiIJ+wAAAAY0lEQVR42u3ZIQ6AMAxA0V2SS3LJInAkbJRWTLyvJvZMRbNkY0jS3kXE4wAA/4BBAV3AiIDGvSQVO6cBQAocLwFAFiwDgDq4LwAAAOwDbG8g9QJPvNQBYAqklm+4ZQDwBUjlLh3YD3AbAT72AAAAAElFTkSuQmCC';

const {ssid, bssid, latitude, longitude} = orchard;
const orchardPosition: Position = {latitude, longitude, accuracy: 10, mocked: false};
const firstState: PhoneState = {
  platform: 'android',
  permissions: {
    location: 'granted',
    preciseLocation: 'granted',
    camera: 'granted',
    contacts: 'granted',
    notifications: 'granted',
  },
  isLocationOn: true,
  position: orchardPosition,
  wifi: {ssid, bssid},
  nearbyWifi: [{ssid, bssid}],
  cameraError: null,
  qr: null,
  photo: samplePhoto,
  contacts: [
    {id: '1', firstName: 'Hui Min', lastName: 'Tan', phoneNumbers: ['+65 8100 0101']},
    {id: '2', firstName: 'Arjun', lastName: 'Pillai', phoneNumbers: ['8100 0102', '+65 6100 0102']},
    {id: '3', firstName: 'Siti', lastName: '', phoneNumbers: ['+65 8100 0103']},
  ],
  link: null,
};

const changed = (state: PhoneState, change: PhoneChange): PhoneState => ({
  ...state,
  ...change,
  permissions: {...state.permissions, ...change.permissions},
  position: change.position === null ? null : {...orchardPosition, ...state.position, ...change.position},
});

interface Listeners {
  change: (change: PhoneChange) => void;
  back: () => boolean;
  shake: () => void;
}
const listeners: {[Event in keyof Listeners]: Set<Listeners[Event]>} = {
  change: new Set(),
  back: new Set(),
  shake: new Set(),
};

/** Calls the listener at each event. Returns a function that ends this. */
export const onPhone = <Event extends keyof Listeners>(event: Event, listener: Listeners[Event]) => {
  listeners[event].add(listener);
  return () => void listeners[event].delete(listener);
};

/** Closes the topmost modal, if one is open, as Android's back key does. In a browser Escape closes it. */
const closeModal = () => {
  const modal = [...(globalThis.document?.querySelectorAll('[aria-modal=true]') ?? [])].pop();
  return modal?.dispatchEvent(new KeyboardEvent('keyup', {key: 'Escape', bubbles: true}));
};

export const phone: Phone = {
  ...changed(firstState, window.phone ?? {}),
  set: change => {
    Object.assign(phone, changed(phone, change));
    listeners.change.forEach(listener => listener(change));
  },
  press: () => void (closeModal() || [...listeners.back].reverse().some(listener => listener())),
  shake: () => listeners.shake.forEach(listener => listener()),
};
window.phone = phone;
