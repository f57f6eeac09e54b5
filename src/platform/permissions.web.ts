import {phone} from './browserPhone';
import type {PermissionName, PermissionReason} from './permissions';

export const hasPermission = async (name: PermissionName) => phone.permissions[name] === 'granted';

/** This phone's user gives every permission that they have not decided on. */
export const requestPermission = async (name: PermissionName, _reason?: PermissionReason) => {
  if (phone.permissions[name] === 'undetermined') phone.set({permissions: {[name]: 'granted'}});
  return hasPermission(name);
};
