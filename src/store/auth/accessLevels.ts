import {ACCESS_LEVELS, type AccessLevel} from '@/model/user';

const isOneOf =
  (...levels: readonly AccessLevel[]) =>
  (accessLevel?: AccessLevel) =>
    accessLevel !== undefined && levels.includes(accessLevel);

export const isManagerOwnerAccess = isOneOf(ACCESS_LEVELS.MANAGER, ACCESS_LEVELS.OWNER);
export const isManagerAccess = isOneOf(ACCESS_LEVELS.MANAGER);
export const isOwnerAccess = isOneOf(ACCESS_LEVELS.OWNER);
export const isSupervisorAccess = isOneOf(ACCESS_LEVELS.SUPERVISOR);
export const isEmployeeAccess = isOneOf(ACCESS_LEVELS.EMPLOYEE);
export const isNotEmployeeAccess = (accessLevel?: AccessLevel) => !isEmployeeAccess(accessLevel);
