import type {Action, StoreEnhancer} from 'redux';

const followed = new WeakSet<object>();

/** Marks actions that are dispatched at one go: the screens hear of them once, after the last. */
export const tellTogether = (actions: readonly Action[]) => {
  actions.slice(0, -1).forEach(action => followed.add(action));
  return actions;
};

/** Each time that a store tells of a change, every selector on the screen runs. It stays silent after marked actions. */
export const tellTogetherEnhancer: StoreEnhancer = createStore => (reducer, preloadedState) => {
  const store = createStore(reducer, preloadedState);
  let isSilent = false;
  return {
    ...store,
    subscribe: listener =>
      store.subscribe(() => {
        if (!isSilent) listener();
      }),
    dispatch: action => {
      isSilent = followed.has(action);
      try {
        return store.dispatch(action);
      } finally {
        isSilent = false;
      }
    },
  };
};
