import {applyMiddleware, compose, legacy_createStore as createStore, type Action, type StoreEnhancer} from 'redux';
import {createEpicMiddleware} from 'redux-observable';
import {thunk} from 'redux-thunk';
import {epicDependencies, type EpicDependencies} from './endpoints';
import {errorMiddleware} from './errorMiddleware';
import {rootEpic} from './rootEpic';
import {rootReducer, type RootState} from './rootReducer';
import {tellTogetherEnhancer} from './tellTogether';

type Compose = typeof compose;
const {__REDUX_DEVTOOLS_EXTENSION_COMPOSE__: debuggerCompose} = globalThis as {
  __REDUX_DEVTOOLS_EXTENSION_COMPOSE__?: (options: {maxAge: number}) => Compose;
};

export const configureStore = () => {
  const epics = createEpicMiddleware<Action, Action, RootState, EpicDependencies>({dependencies: epicDependencies});
  const composeEnhancers = debuggerCompose?.({maxAge: 300}) ?? compose;
  const store = createStore(
    rootReducer,
    composeEnhancers(applyMiddleware(thunk, epics, errorMiddleware), tellTogetherEnhancer) as StoreEnhancer,
  );
  epics.run(rootEpic);
  return {store};
};
