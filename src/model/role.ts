import type {IsoTime} from '@/core/dates';
import {entity} from '@/core/normalise';

/** A job in the organisation, such as barista or cashier. Not to be confused with a user's `AccessLevel`. */
export interface Role {
  id: string;
  name: string;
  organisationId?: string;
  createdAt?: IsoTime;
  updatedAt?: IsoTime;
  UserRoles?: readonly string[];
}

/** A job that a person can do. */
export interface UserRole {
  id: string;
  userId: string;
  roleId: string;
}

export const rolesSchemaKey = 'Roles';
export const roleSchemaKey = 'Role';
export const userRolesSchemaKey = 'UserRoles';
export const userRoleSchema = entity(userRolesSchemaKey);
export const roleSchema = entity(rolesSchemaKey, {UserRoles: [userRoleSchema]});
