import {SharedObject} from '../expo';
import {granted} from './permissions';

export const createContacts = () => ({
  ExpoContactsNext: {
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
    Contact: SharedObject,
    ContactNext: undefined,
    Container: undefined,
    Group: undefined,
  },
  ExpoContactAccessButton: {},
});
