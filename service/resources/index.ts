import type {Resource} from '../resource';
import {attendanceRequests} from './attendanceRequests';
import {cico} from './cico';
import {clockRequests} from './clockRequests';
import {organisations} from './organisations';
import {profile} from './profile';
import {roles} from './roles';
import {publicSettings, settings} from './settings';
import {shiftFields} from './shiftFields';
import {shiftSlots} from './shiftSlots';
import {signIn, signOut} from './signIn';
import {startUp} from './startUp';
import {users} from './users';

/** A new resource joins here. */
export const resources: Resource = {
  ...attendanceRequests,
  ...cico,
  ...clockRequests,
  ...organisations,
  ...profile,
  ...roles,
  ...settings,
  ...shiftFields,
  ...shiftSlots,
  ...signOut,
  ...startUp,
  ...users,
};
export const publicResources: Resource = {...publicSettings, ...signIn};
