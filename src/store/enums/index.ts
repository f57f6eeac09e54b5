// The closed sets of values in the service's records. What travels is the value, never the member's name.
export * from './claims';
export * from './countries';
export * from './engagement';
export * from './leave';
export * from './organisation';
export * from './payroll';
export * from './scheduling';
