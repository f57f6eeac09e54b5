/** Functions that the stand-in has no use for. The app may call them, and nothing follows. */
export const hears = (...names: string[]) => Object.fromEntries(names.map(name => [name, () => undefined]));
