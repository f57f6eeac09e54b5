import type {Action} from 'redux';
import {isErrorToastAction} from '@/core/errorToast';

interface ErrorToastState {
  /** A new object for each toast, so that the same message shows again. */
  readonly toast: {readonly message: string} | null;
}

export const errorToast = (state: ErrorToastState = {toast: null}, action: Action): ErrorToastState =>
  isErrorToastAction(action) ? {toast: {message: action.toastMessage}} : state;
