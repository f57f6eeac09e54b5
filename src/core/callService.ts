import type {Action} from 'redux';
import {messageOf} from './apiError';
import type {AsyncAction} from './asyncAction';
import {showErrorToast} from './errorToast';
import {currentScope, isCancelled} from './sessionScope';

type Dispatch = (action: Action) => unknown;

/**
 * Makes one call for a thunk. Dispatches the family's request before it, and its success or failure after it.
 * Returns the result, or nothing when the call failed or the session has ended. A failure shows no toast: this is for
 * loads that are repeated until they succeed, and for screens that say themselves what is missing.
 */
export const callQuietly = async <Result, Request = void>(
  dispatch: Dispatch,
  family: AsyncAction<Request, Result>,
  call: () => Promise<Result>,
  request?: Request,
  toFailure: (error: unknown) => Action = family.failure,
): Promise<Result | undefined> => {
  dispatch(family.request(request as Request));
  try {
    const result = await call();
    dispatch(family.success(result));
    return result;
  } catch (error) {
    if (!isCancelled(error)) dispatch(toFailure(error));
    return undefined;
  }
};

/** The same with a toast when the call fails. */
export const callService: typeof callQuietly = (dispatch, family, call, request) =>
  callQuietly(dispatch, family, call, request, error => ({
    ...family.failure(error),
    ...showErrorToast(messageOf(error), error, family.failure.type),
  }));

/**
 * Waits for a change. If it has failed, `reload` brings what holds before the user tries again: perhaps only the answer was
 * lost, or a colleague was faster.
 */
export const reloadUnlessDone = async <Result>(change: Promise<Result>, reload: () => Promise<unknown>) => {
  const scope = currentScope();
  const result = await change;
  if (!result && !scope.aborted) await reload();
  return result;
};
