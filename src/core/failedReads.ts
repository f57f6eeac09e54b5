type Listener = () => void;
const listeners = new Set<Listener>();

/** Reports each read of the service that has failed and may succeed later. */
export const onFailedRead = (listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
export const tellFailedRead = () => listeners.forEach(listener => listener());
