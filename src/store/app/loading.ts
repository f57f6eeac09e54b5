import type {Action} from 'redux';

/** Which families of actions are waiting for the service, by the family's name. */
export type Loading = Readonly<Record<string, boolean>>;

const STEP = /^(.*)(?:: (Request|Success|Failure)|\/(pending|fulfilled|rejected)$)/s;

export const loadingReducer = (state: Loading = {}, {type}: Action<string>): Loading => {
  const [, family, step, thunkStep] = STEP.exec(type) ?? [];
  return family === undefined ? state : {...state, [family]: step === 'Request' || thunkStep === 'pending'};
};
