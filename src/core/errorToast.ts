import type {Action} from 'redux';
import {isOldNews} from './failedReads';
import {isCancelled} from './sessionScope';

interface ErrorToastAction extends Action<string> {
  payload: unknown;
  toastMessage: string;
}

/**
 * Makes a failure action that also shows `message` in a toast. `actionType` is the type of the failure, so that slices
 * answer it like any other. A call that was cancelled with its session shows no toast, nor does one that the app has
 * repeated by itself.
 */
export const showErrorToast = (message: string, error: unknown, actionType: string): ErrorToastAction => ({
  type: actionType,
  payload: error,
  toastMessage: isCancelled(error) || isOldNews(error) ? '' : message,
});

export const isErrorToastAction = (action: Action): action is ErrorToastAction =>
  Boolean((action as Partial<ErrorToastAction>).toastMessage);
