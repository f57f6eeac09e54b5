import {onForegroundChange} from '@/platform/appState';
import {onConnectionChange} from '@/platform/network';
import {Cancelled, currentScope, withinScope} from './sessionScope';

// All times are in milliseconds.
const FIRST_WAIT = 2000;
const LONGEST_WAIT = 64_000;
const LONGEST_TIMEOUT = 120_000;
/** A repeated load that fails again does so within this time. */
const ANSWER_TIME = 30_000;

export const wait = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds));

/** Fails when the work takes too long. A result that comes later is ignored. */
export const withTimeout = <Result>(work: Promise<Result>, milliseconds: number): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(
      () => reject(Object.assign(new Error('Operation timed out'), {code: 'ETIMEDOUT'})),
      milliseconds,
    );
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
};

/** Waits, but no longer than until the phone is back online or the app back on the screen. Fails when `scope` ends. */
const pause = (milliseconds: number, scope: AbortSignal) => {
  let stop = () => {};
  const rest = new Promise<void>(resolve => {
    const timer = setTimeout(resolve, milliseconds);
    let wasOffline = false;
    const listeners = [
      onConnectionChange(connected => {
        if (connected === false) wasOffline = true;
        else if (connected && wasOffline) resolve();
      }),
      onForegroundChange(inForeground => inForeground && resolve()),
    ];
    stop = () => {
      clearTimeout(timer);
      listeners.forEach(unsubscribe => unsubscribe());
    };
  });
  return withinScope(rest, scope).finally(stop);
};

/** When loads began to fail one after the other, and until when the last of them have been waiting. */
const failing = {since: 0, until: 0};

/**
 * Waits before a load that has failed is repeated: as long as loads have been failing already, so that the pauses grow.
 * Like every pause here it ends at once when the phone is back online or the app back on the screen.
 */
export const pauseAfterFailure = (scope = currentScope()) => {
  const now = Date.now();
  if (now > failing.until + ANSWER_TIME) failing.since = now;
  const length = Math.min(Math.max(now - failing.since, FIRST_WAIT), LONGEST_WAIT);
  failing.until = Math.max(failing.until, now + length);
  return pause(length, scope);
};

interface BackoffOptions {
  /** The pause after the first attempt. Each later one is twice as long. */
  delay?: number;
  /** How long an attempt may take. */
  timeout?: number;
  /** Gives each attempt twice the time of the one before. */
  growTimeout?: boolean;
  /** Ends the attempts. Without it they end with the session. */
  signal?: AbortSignal;
}

/** Repeats the work until it succeeds. Each attempt gets a signal that is aborted when its time is up. */
export const exponentialBackoff = async <Result>(
  work: (signal: AbortSignal) => Promise<Result>,
  {delay = FIRST_WAIT, timeout = 5000, growTimeout = false, signal: scope = currentScope()}: BackoffOptions = {},
): Promise<Result> => {
  for (;;) {
    if (scope.aborted) throw new Cancelled();
    const attempt = new AbortController();
    try {
      return await withinScope(withTimeout(work(attempt.signal), timeout), scope);
    } catch {
      attempt.abort();
      await pause(delay, scope);
      delay = Math.min(2 * delay, LONGEST_WAIT);
      if (growTimeout) timeout = Math.min(2 * timeout, LONGEST_TIMEOUT);
    }
  }
};
