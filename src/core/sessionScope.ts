/**
 * What is asked of the service, the database or the file store belongs to the session in which it was asked.
 * When a session ends, or moves to another organisation, whatever is still open ends as cancelled.
 */
export class Cancelled extends Error {
  constructor() {
    super('The session in which this was asked has ended');
    this.name = 'Cancelled';
  }
}

export const isCancelled = (error: unknown) => error instanceof Cancelled;

let current = new AbortController();

/** The signal of the session under way: aborted when it ends. Take it when the question is asked, not when it is sent. */
export const currentScope = (): AbortSignal => current.signal;

export const endScope = () => {
  const ended = current;
  current = new AbortController();
  ended.abort(new Cancelled());
};

/** The outcome of `work`, or `Cancelled` as soon as the session ends. */
export const withinScope = <Result>(work: Promise<Result>, scope = currentScope()): Promise<Result> =>
  new Promise((resolve, reject) => {
    const cancel = () => reject(new Cancelled());
    if (scope.aborted) cancel();
    scope.addEventListener('abort', cancel, {once: true});
    work.then(resolve, reject).finally(() => scope.removeEventListener('abort', cancel));
  });
