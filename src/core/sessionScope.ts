// A session begins when somebody signs in. It ends when they sign out or switch to another organisation. Every call to
// the service, the database and the file store belongs to the session in which it was made. When that ends, calls that
// are still under way fail with `Cancelled`, so that no answer reaches the next user's screens.

/** The failure of a call whose session has ended. No user needs to hear of it. */
export class Cancelled extends Error {
  constructor() {
    super('The session in which this was asked has ended');
    this.name = 'Cancelled';
  }
}

export const isCancelled = (error: unknown) => error instanceof Cancelled;

let current = new AbortController();

/**
 * Returns the signal of the present session, which is aborted when the session ends. Take it as soon as a call is asked
 * for: when the call is sent, another session may have begun.
 */
export const currentScope = (): AbortSignal => current.signal;

export const endScope = () => {
  const ended = current;
  current = new AbortController();
  ended.abort(new Cancelled());
};

/** Settles like `work`, or fails with `Cancelled` as soon as the session ends. */
export const withinScope = <Result>(work: Promise<Result>, scope = currentScope()): Promise<Result> =>
  new Promise((resolve, reject) => {
    const cancel = () => reject(new Cancelled());
    if (scope.aborted) cancel();
    scope.addEventListener('abort', cancel, {once: true});
    work.then(resolve, reject).finally(() => scope.removeEventListener('abort', cancel));
  });
