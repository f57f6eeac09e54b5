import type {Action, StoreEnhancer} from 'redux';

const patient = new WeakSet<object>();

/** Marks an action that can wait: the screens hear of it with the next one, at the latest after a tenth of a second. */
export const tellLater = <Given extends Action>(action: Given) => {
  patient.add(action);
  return action;
};
/** Marks actions that are dispatched at one go: the screens hear of them once, after the last. */
export const tellTogether = (actions: readonly Action[]) => {
  actions.slice(0, -1).forEach(tellLater);
  return actions;
};

/** Each time that a store tells of a change, every selector on the screen runs. So it tells less often. */
export const tellTogetherEnhancer: StoreEnhancer = createStore => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  const listeners = new Set<() => void>();
  let canWait = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tell = () => {
    clearTimeout(timer);
    timer = undefined;
    for (const listener of [...listeners]) listener();
  };
  store.subscribe(() => {
    if (canWait) timer ??= setTimeout(tell, 100);
    else tell();
  });
  return {
    ...store,
    subscribe: listener => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    dispatch: action => {
      canWait = patient.has(action);
      return store.dispatch(action);
    },
  };
};
