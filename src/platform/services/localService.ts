/** The address of the local service, which stands in for all hosted ones. Empty in a build for users. */
export const localServiceUrl = process.env.EXPO_PUBLIC_LOCAL_SERVICE_URL ?? '';
