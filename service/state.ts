import {createDemo, type Demo} from './demo';
import {createNotifications} from './demo/notifications';

/** What a test told the next matching calls to be answered with. */
export interface ToldAnswer {
  method: string;
  path: string;
  status?: number;
  body?: unknown;
  /** In milliseconds. */
  delay?: number;
  /** "before" loses the call, "after" carries it out and loses the answer. */
  drop?: 'before' | 'after';
  times?: number;
}

const nothingSent = () => ({
  events: [] as unknown[],
  crashReports: [] as unknown[],
  emails: [] as {to: string; link: string}[],
  codes: [] as {phoneNumber: string; code: string}[],
});

/** Everything that the service knows, in memory. */
export const createState = (now = new Date()) => ({
  demo: createDemo(now) as Demo,
  told: [] as ToldAnswer[],
  sent: nothingSent(),
  files: new Map<string, {content: Buffer; contentType: string; token: string}>(),
  /** Writes into the realtime database. */
  tell: (_path: string, _value: unknown): void => undefined,
  fillDatabase() {
    this.tell('UserNotifications', createNotifications(this.demo.time()));
  },
  /** One-time codes that the identity service has sent, by session. */
  phoneSessions: new Map<string, string>(),
  reset(time = new Date()) {
    this.demo = createDemo(time);
    this.fillDatabase();
    this.told = [];
    this.sent = nothingSent();
    this.files.clear();
  },
});
export type State = ReturnType<typeof createState>;

/** Changes a person's claims, and has the phone ask for a token that holds them. */
export const moveTo = (state: State, uid: string, organisationId = state.demo.current.get(uid) ?? '') => {
  state.demo.current.set(uid, organisationId);
  state.tell(`Users/${uid}/orgClaim/lastUpdateTime`, Date.now());
};

/** The code that every sign-in takes. */
export const ONE_TIME_CODE = process.env.ONE_TIME_CODE ?? '123456';
