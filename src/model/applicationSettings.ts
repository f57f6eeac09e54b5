import {named} from '@/core/named';

export const ApplicationFlags = named('VANTOR_OTP_ENABLED', 'ZORVEL_PHONE_NUMBER_VALIDATION_ENABLED');

export type ApplicationSettings = Readonly<Record<string, unknown>>;
