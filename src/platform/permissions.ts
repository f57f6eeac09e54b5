import {Camera} from 'expo-camera';
import * as Contacts from 'expo-contacts';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import {PermissionsAndroid, Platform, type Permission} from 'react-native';

export type PermissionName = 'location' | 'preciseLocation' | 'camera' | 'contacts' | 'notifications';
/** Android shows it to a user who has refused before. */
export interface PermissionReason {
  title: string;
  message: string;
}

const question = <Answer extends {granted: boolean}>(
  read: () => Promise<Answer>,
  ask: () => Promise<Answer>,
  accepts: (answer: Answer) => boolean = () => true,
) => {
  const isGranted = (answer: Answer) => answer.granted && accepts(answer);
  return {read: async () => isGranted(await read()), ask: async () => isGranted(await ask())};
};
const {getForegroundPermissionsAsync, requestForegroundPermissionsAsync} = Location;

const questions = {
  // on Android a user can allow the coarse position only, which is off by kilometres
  location: question(
    getForegroundPermissionsAsync,
    requestForegroundPermissionsAsync,
    ({android}) => android?.accuracy !== 'coarse',
  ),
  preciseLocation: question(
    getForegroundPermissionsAsync,
    requestForegroundPermissionsAsync,
    ({android, ios}) => android?.accuracy === 'fine' || ios?.accuracy === 'full',
  ),
  camera: question(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync),
  contacts: question(Contacts.getPermissionsAsync, Contacts.requestPermissionsAsync),
  notifications: question(Notifications.getPermissionsAsync, Notifications.requestPermissionsAsync),
};

const {PERMISSIONS, RESULTS} = PermissionsAndroid;
const explained: Partial<Record<PermissionName, Permission>> = {
  camera: PERMISSIONS.CAMERA,
  contacts: PERMISSIONS.READ_CONTACTS,
};
const askWithReason = async (permission: Permission, reason: PermissionReason) =>
  (await PermissionsAndroid.request(permission, {...reason, buttonPositive: 'OK'})) === RESULTS.GRANTED;

/** Whether the user has given the permission. Doesn't ask them. */
export const hasPermission = (name: PermissionName) => questions[name].read();

/** Asks the user for the permission, unless they have decided already. Returns whether they gave it. */
export const requestPermission = (name: PermissionName, reason?: PermissionReason) => {
  const permission = Platform.OS === 'android' && explained[name];
  return permission && reason ? askWithReason(permission, reason) : questions[name].ask();
};
