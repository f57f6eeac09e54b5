type Listener = () => void;
const listeners = new Set<Listener>();

/** Reports each read of the service that got no answer, or only that the service is in trouble. Later it may succeed. */
export const onFailedRead = (listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};
export const tellFailedRead = () => listeners.forEach(listener => listener());
