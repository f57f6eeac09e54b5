import {ignoreElements, filter, tap} from 'rxjs';
import {getErrorDetailCode, messageOf, TOLD_BY_MODAL} from '@/core/apiError';
import type {AnyAsyncAction} from '@/core/asyncAction';
import {isCancelled} from '@/core/sessionScope';
import {showToast} from '@/core/toast';
import type {AppEpic} from './requestFlow';

/** Whether an error needs no toast: a modal tells of it, or the call was cancelled when its session ended. */
export const isToldAlready = (error: unknown) =>
  isCancelled(error) || (TOLD_BY_MODAL as readonly unknown[]).includes(getErrorDetailCode(error));

/** Shows a toast when one of these writes fails, in the service's words, unless a modal tells of it. */
export const toastFailures = (...families: readonly AnyAsyncAction[]): AppEpic => {
  const types = new Set(families.map(({failure}) => failure.type));
  return action$ =>
    action$.pipe(
      filter(({type}) => types.has(type)),
      tap(action => {
        const error = (action as unknown as {payload: unknown}).payload;
        if (!isToldAlready(error)) showToast(messageOf(error));
      }),
      ignoreElements(),
    );
};
