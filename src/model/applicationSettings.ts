import {named} from '@/core/named';

/**
 * The switches that the service sets for every user of the app. "Vantor" is the service, "Zorvel" this app.
 * With the first on, the service itself sends the one-time sign-in codes (OTP), and not the identity service.
 * With the second on, phone numbers are checked as they are typed.
 */
export const ApplicationFlags = named('VANTOR_OTP_ENABLED', 'ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED');

/** The settings by name, `ApplicationFlags` among them. */
export type ApplicationSettings = Readonly<Record<string, unknown>>;
