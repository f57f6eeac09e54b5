import type {Resource} from '../resource';
import {roles} from './roles';
import {publicSettings, settings} from './settings';
import {signIn, signOut} from './signIn';

/** A new resource joins here. */
export const resources: Resource = {...roles, ...settings, ...signOut};
export const publicResources: Resource = {...publicSettings, ...signIn};
