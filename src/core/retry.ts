import {onConnectionChange} from '@/platform/network';
import {Cancelled, currentScope, withinScope} from './sessionScope';

const LONGEST_WAIT = 64_000;
const LONGEST_TIMEOUT = 120_000;

export const wait = (milliseconds: number) => new Promise<void>(resolve => setTimeout(resolve, milliseconds));

/** Fails when the work has not settled in time; a later result is ignored. */
export const withTimeout = <Result>(work: Promise<Result>, milliseconds: number): Promise<Result> => {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('Operation timed out')), milliseconds);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
};

/** A pause that ends early when the phone finds a network again. */
const pause = async (milliseconds: number) => {
  let unsubscribe = () => {};
  const online = new Promise<void>(resolve => {
    let wasOffline = false;
    unsubscribe = onConnectionChange(connected => {
      if (connected === false) wasOffline = true;
      else if (connected && wasOffline) resolve();
    });
  });
  await Promise.race([wait(milliseconds), online]);
  unsubscribe();
};

interface BackoffOptions {
  delay?: number;
  timeout?: number;
  /** Gives each attempt twice the time of the one before. */
  growTimeout?: boolean;
  /** Ends the attempts. Without one the end of the session does. */
  signal?: AbortSignal;
}

/** Tries until it succeeds, with growing pauses. Each attempt gets a signal that tells it when it is given up. */
export const exponentialBackoff = async <Result>(
  work: (signal: AbortSignal) => Promise<Result>,
  {delay = 2000, timeout = 5000, growTimeout = false, signal: scope = currentScope()}: BackoffOptions = {},
): Promise<Result> => {
  for (;;) {
    if (scope.aborted) throw new Cancelled();
    const attempt = new AbortController();
    try {
      return await withinScope(withTimeout(work(attempt.signal), timeout), scope);
    } catch {
      attempt.abort();
      await withinScope(pause(delay), scope);
      delay = Math.min(2 * delay, LONGEST_WAIT);
      if (growTimeout) timeout = Math.min(2 * timeout, LONGEST_TIMEOUT);
    }
  }
};
