import {createDemo} from './demo';

/** The answer that a scene wants for the next matching calls. */
export interface ToldAnswer {
  method: string;
  path: string;
  status?: number;
  body?: unknown;
  /** In milliseconds. */
  delay?: number;
  /** "before" loses the call, "after" carries it out and loses the answer. */
  drop?: 'before' | 'after';
  /** How many calls; one when left out. */
  times?: number;
}

const begin = (now: Date) => ({
  demo: createDemo(now),
  told: [] as ToldAnswer[],
  /** Everything that the app or the service has sent to others since the last reset. */
  sent: {
    events: [] as unknown[],
    crashReports: [] as unknown[],
    emails: [] as {to: string; link: string}[],
    codes: [] as {phoneNumber: string; code: string}[],
  },
  files: new Map<string, {content: Uint8Array<ArrayBuffer>; contentType: string; token: string}>(),
  /** The phone numbers that one-time codes were sent to, by session. */
  phoneSessions: new Map<string, string>(),
  /** The ids of the users whom the codes in sign-in links sign in. */
  emailCodes: new Map<string, string>(),
});

/** Everything that the service knows, in memory. */
export const createState = (now = new Date()) => ({
  ...begin(now),
  reset(time = new Date()) {
    Object.assign(this, begin(time));
  },
});
export type State = ReturnType<typeof createState>;

/** Every sign-in accepts this code. */
export const ONE_TIME_CODE = process.env.ONE_TIME_CODE ?? '123456';
