import {Camera} from 'expo-camera';
import * as Contacts from 'expo-contacts';
import * as Location from 'expo-location';
import * as Notifications from 'expo-notifications';
import {showAlert} from './alerts';

export type PermissionName = 'location' | 'preciseLocation' | 'camera' | 'contacts' | 'notifications';
/** Android shows it to a user who has refused before. */
export interface PermissionReason {
  title: string;
  message: string;
}

const explain = ({title, message}: PermissionReason) =>
  new Promise<void>(resolve => showAlert(title, message, [{text: 'OK', onPress: resolve}]));

const question = <Answer extends {granted: boolean; status: string; canAskAgain: boolean}>(
  read: () => Promise<Answer>,
  ask: () => Promise<Answer>,
  accepts: (answer: Answer) => boolean = () => true,
) => {
  const isGranted = (answer: Answer) => answer.granted && accepts(answer);
  return {
    read: async () => isGranted(await read()),
    ask: async (reason?: PermissionReason) => {
      if (reason) {
        const {status, canAskAgain} = await read();
        // iPhones ask once only
        if (status === 'denied' && canAskAgain) await explain(reason);
      }
      return isGranted(await ask());
    },
  };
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

/** Whether the user has given the permission. Doesn't ask them. */
export const hasPermission = (name: PermissionName) => questions[name].read();

/** Asks the user for the permission, unless they have decided already. Returns whether they gave it. */
export const requestPermission = (name: PermissionName, reason?: PermissionReason) => questions[name].ask(reason);
