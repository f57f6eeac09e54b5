type Listener = () => void;
const listeners = new Set<Listener>();

/** Reports each read of the service that has failed and may succeed later. */
export const onFailedRead = (listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
export const tellFailedRead = () => listeners.forEach(listener => listener());

let isRepeating = false;
const oldNews = new WeakSet<object>();

/**
 * Runs a load once more that has failed, without anybody's asking. The user knows of the failure: no toast tells of the
 * next one.
 */
export const repeatLoad = (load: () => void) => {
  isRepeating = true;
  try {
    load();
  } finally {
    isRepeating = false;
  }
};
/** Called when a read begins. Returns a function that takes the error if the read fails. */
export const followRead = () => {
  const isRepeated = isRepeating;
  return (error: object) => void (isRepeated && oldNews.add(error));
};
/** Whether the user knows already that this can't be read. */
export const isOldNews = (error: unknown) => oldNews.has(error as object);
