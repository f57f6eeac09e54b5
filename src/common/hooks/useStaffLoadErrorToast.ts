import {useEffect, useRef} from 'react';
import {showToast} from '@/core/toast';
import {getLoadError} from '@/store/team/selectors';
import {useTypedSelector} from './useTypedSelector';

/** Shows a toast each time that loading the staff fails while the list is on the screen. */
export const useStaffLoadErrorToast = () => {
  const error = useTypedSelector(getLoadError);
  const known = useRef(error);
  useEffect(() => {
    if (error && !known.current) showToast(error);
    known.current = error;
  }, [error]);
};
