import {entity} from '@/core/normalise';

/** A job of the organisation. */
export interface Role {
  id: string;
  name: string;
  organisationId?: string;
  createdAt?: string;
  updatedAt?: string;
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
