import type {Action} from 'redux';
import {getErrorMsg} from './apiError';
import type {AsyncAction} from './asyncAction';
import {showErrorToast} from './errorToast';
import i18n from './i18n';
import {isCancelled} from './sessionScope';

type Dispatch = (action: Action) => unknown;

/** The error codes of calls that got no answer. */
const UNANSWERED = ['ERR_NETWORK', 'ECONNABORTED', 'ETIMEDOUT', 'auth/network-request-failed'];

/** Says what went wrong, for the user to read. The service's own message comes first. */
export const messageOf = (error: unknown) => {
  const code = String((error as {code?: unknown} | undefined)?.code);
  if (UNANSWERED.includes(code)) return i18n.t('No internet connection');
  // the file store explains itself to developers
  if (code.startsWith('storage/')) return i18n.t('Your photo could not be uploaded. Please try again.');
  return getErrorMsg(error) ?? (error instanceof Error ? error.message : String(error));
};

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
