// The phone's JavaScript engine: the language, the few globals that React Native's native side adds, and nothing of
// Node or a browser. What the app needs beyond that, its bundle must bring along.
import {createContext, runInContext} from 'node:vm';

/** What Node's engine has and Hermes, the phones' engine, lacks. */
const LACKING = {
  globalThis: ['SharedArrayBuffer', 'WebAssembly', 'console'],
  Intl: ['DisplayNames', 'DurationFormat', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
};

type Callback = (...values: unknown[]) => unknown;

/** `onError` hears of every error that nobody caught. On a phone such an error ends a release build. */
export const startEngine = (onError: (error: unknown) => void) => {
  const context = createContext({});
  const evaluate = (code: string, filename?: string): unknown => runInContext(code, context, {filename});
  for (const [owner, names] of Object.entries(LACKING)) names.forEach(name => evaluate(`delete ${owner}.${name}`));

  let isStopped = false;
  /** Calls the app from outside, as the native side does. */
  const enter = (callback: Callback, ...values: unknown[]) => {
    if (isStopped) return undefined;
    try {
      return callback(...values);
    } catch (error) {
      return onError(error);
    }
  };

  const timers = new Map<number, NodeJS.Timeout>();
  let lastTimer = 0;
  const start = (set: typeof setTimeout | typeof setInterval, callback: Callback, delay = 0, ...values: unknown[]) => {
    const id = ++lastTimer;
    if (isStopped) return id;
    timers.set(
      id,
      set(() => enter(callback, ...values), delay),
    );
    return id;
  };
  const clear = (id: number) => {
    clearTimeout(timers.get(id));
    timers.delete(id);
  };
  const later = (callback: Callback, delay?: number, ...values: unknown[]) =>
    start(setTimeout, callback, delay, ...values);

  const globals = evaluate('globalThis') as Record<string, unknown>;
  Object.assign(globals, {
    global: globals,
    setTimeout: later,
    clearTimeout: clear,
    setInterval: (callback: Callback, delay?: number, ...values: unknown[]) =>
      start(setInterval, callback, delay, ...values),
    clearInterval: clear,
    requestAnimationFrame: (callback: Callback) => later(() => callback(performance.now()), 16),
    cancelAnimationFrame: clear,
    nativePerformanceNow: () => performance.now(),
    TextEncoder,
    atob,
    btoa,
    HermesInternal: {hasPromise: () => true, enablePromiseRejectionTracker: () => undefined},
  });
  return {
    globals,
    evaluate,
    enter,
    later,
    stop: () => {
      isStopped = true;
      timers.forEach(clearTimeout);
    },
  };
};

export type Engine = ReturnType<typeof startEngine>;
