import {SharedObject} from '../expo';

export const createContacts = () => ({
  ExpoContactsNext: {
    Contact: SharedObject,
    ContactNext: undefined,
    Container: undefined,
    Group: undefined,
  },
  ExpoContactAccessButton: {},
});
