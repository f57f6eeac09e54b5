import {useState} from 'react';
import {useDispatch} from 'react-redux';
import type {Action} from 'redux';
import type {Asker} from '@/core/asyncAction';
import {useCloseForm} from './navigation';

/**
 * Sends a form, and closes it once the service has taken it, together with the screens below if `count` says so.
 * `isSending` tells whether this very form waits for its answer.
 */
export const useSendForm = (count = 1) => {
  const dispatch = useDispatch();
  const close = useCloseForm();
  const [isSending, setIsSending] = useState(false);
  const send = (requestFor: (asker: Asker) => Action) => {
    setIsSending(true);
    const onAnswer = (isDone: boolean) => {
      if (isDone) close(count);
      else setIsSending(false);
    };
    dispatch(requestFor({onAnswer}));
  };
  return {isSending, send};
};
