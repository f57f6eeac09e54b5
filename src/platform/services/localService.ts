/** Address of a local service that stands in for all hosted ones; empty in a build for users. */
export const localServiceUrl = process.env.EXPO_PUBLIC_LOCAL_SERVICE_URL ?? '';
