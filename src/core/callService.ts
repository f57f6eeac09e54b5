import type {Action} from 'redux';
import {messageOf} from './apiError';
import type {AsyncAction} from './asyncAction';
import {showErrorToast} from './errorToast';
import {isCancelled} from './sessionScope';

type Dispatch = (action: Action) => unknown;

/**
 * Makes one call for a thunk. Dispatches the family's request before it, and its success or failure after it.
 * A failure also shows a toast. Returns the result, or nothing when the call failed or the session has ended.
 */
export const callService = async <Result, Request = void>(
  dispatch: Dispatch,
  family: AsyncAction<Request, Result>,
  call: () => Promise<Result>,
  request?: Request,
): Promise<Result | undefined> => {
  dispatch(family.request(request as Request));
  try {
    const result = await call();
    dispatch(family.success(result));
    return result;
  } catch (error) {
    if (!isCancelled(error)) dispatch(showErrorToast(messageOf(error), error, family.failure.type));
    return undefined;
  }
};
