import type {Resource} from '../resource';
import {organisations} from './organisations';
import {roles} from './roles';
import {publicSettings, settings} from './settings';
import {signIn, signOut} from './signIn';
import {startUp} from './startUp';
import {users} from './users';

/** A new resource joins here. */
export const resources: Resource = {...organisations, ...roles, ...settings, ...signOut, ...startUp, ...users};
export const publicResources: Resource = {...publicSettings, ...signIn};
