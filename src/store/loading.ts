import type {Action} from 'redux';
import type {RootState} from '../app/rootReducer';
import {pSltActionNames} from '../core/propSelectors';

/** Which families of actions are waiting for the service, by the family's name. */
export type Loading = Readonly<Record<string, boolean>>;

const STEP = /^(.*)(?:: (Request|Success|Failure)|\/(pending|fulfilled|rejected)$)/s;

export const loadingReducer = (state: Loading = {}, {type}: Action<string>): Loading => {
  const [, family, step, thunkStep] = STEP.exec(type) ?? [];
  return family === undefined ? state : {...state, [family]: step === 'Request' || thunkStep === 'pending'};
};

const familyOf = (actionName: string) => actionName.split(':', 1)[0] ?? '';

/** Whether one of the named operations is in flight. A name is a request's type or a thunk's prefix. */
export const sltIsLoadingByActionName = (state: RootState, properties: {actionNames: readonly string[]}) =>
  pSltActionNames(state, properties).some(name => state.loading[familyOf(name)] ?? false);

/** Whether an operation has been answered since the session began, and is not asked again at this moment. */
export const sltHasEnded = (state: RootState, actionName: string) => state.loading[familyOf(actionName)] === false;
