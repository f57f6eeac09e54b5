/*
 * Gives the pretended phone's contacts, or rejects if the permission is not granted.
 */
import {phone} from './browserPhone';
import {hasPermission} from './permissions';

export const getContacts = async () => {
  if (!(await hasPermission('contacts'))) throw new Error('Contacts permission denied');
  return phone.contacts;
};
