/** The calls to the service, by resource: what every epic is given. */
export const epicDependencies = {};

export type EpicDependencies = typeof epicDependencies;
