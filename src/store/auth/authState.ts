/** How far a sign-in has come. */
export const AUTH_STATES = {
  NO_AUTH: 'NONE',
  VERIFYING: 'VERIFY',
  SMS_SENT: 'SENT',
  CUSTOM_TOKEN_RECEIVED: 'CUSTOM_TOKEN_RECEIVED',
  LOGGED_IN: 'LOGGED_IN',
  ERROR_TOO_MANY_REQUESTS: 'ERROR_TOO_MANY_REQUESTS',
  ERROR_INCORRECT_OTP: 'ERROR_INCORRECT_OTP',
  UNKNOWN_ERROR: 'UNKNOWN_ERROR',
} as const;
export type AuthState = (typeof AUTH_STATES)[keyof typeof AUTH_STATES];

/** What the identity service returns once it has sent a code. `confirm` completes the sign-in. */
interface PhoneConfirmation {
  confirm(code: string): Promise<unknown>;
}
export interface AuthAttempt {
  state: AuthState;
  phoneNumber: string;
  confirmResultFunc: PhoneConfirmation | null;
  customToken: string | null;
}
