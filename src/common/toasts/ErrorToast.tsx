import {useEffect} from 'react';
import {showToast} from '@/core/toast';
import {sltErrorToast} from '@/store/app/selectors';
import {useTypedSelector} from '../hooks/useTypedSelector';

/** Shows the user every failure that the store reports as an error toast. */
export const ErrorToast = () => {
  const toast = useTypedSelector(sltErrorToast);
  useEffect(() => {
    if (toast) showToast(toast.message, 4000);
  }, [toast]);
  return null;
};
