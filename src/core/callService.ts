import type {Action} from 'redux';
import {getErrorMsg} from './apiError';
import type {AsyncAction} from './asyncAction';
import {showErrorToast} from './errorToast';
import i18n from './i18n';
import {isCancelled} from './sessionScope';

type Dispatch = (action: Action) => unknown;

/** The codes of calls that nobody answered. */
const UNANSWERED = ['ERR_NETWORK', 'ECONNABORTED', 'ETIMEDOUT', 'auth/network-request-failed'];

/** What went wrong, in the service's words where it sent some. */
export const messageOf = (error: unknown) => {
  const code = String((error as {code?: unknown} | undefined)?.code);
  if (UNANSWERED.includes(code)) return i18n.t('No internet connection');
  // the file store explains itself to developers
  if (code.startsWith('storage/')) return i18n.t('Your photo could not be uploaded. Please try again.');
  return getErrorMsg(error) ?? (error instanceof Error ? error.message : String(error));
};

/**
 * One call of a thunk: its request, and then its success, or a toast that tells the user and travels as the failure.
 * Gives the result; nothing when the call failed or the session has ended.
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
