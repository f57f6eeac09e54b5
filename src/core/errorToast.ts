import type {Action} from 'redux';
import {isCancelled} from './sessionScope';

interface ErrorToastAction extends Action<string> {
  payload: unknown;
  toastMessage: string;
}

/**
 * A failure that is told to the user: the slice that waits for `actionType` answers it as its failure.
 * What ended with its session is a failure to the slice, and no news to the user.
 */
export const showErrorToast = (message: string, error: unknown, actionType: string): ErrorToastAction => ({
  type: actionType,
  payload: error,
  toastMessage: isCancelled(error) ? '' : message,
});

export const isErrorToastAction = (action: Action): action is ErrorToastAction =>
  Boolean((action as Partial<ErrorToastAction>).toastMessage);
