import {useEffect, useRef} from 'react';
import {useTypedSelector} from '../../core/storeAccess';
import {showToast} from '../../core/toast';
import {getLoadError} from '../../team/state/selectors';

/** Tells of each load of the staff that fails while the list is on the screen. */
export const useStaffLoadErrorToast = () => {
  const error = useTypedSelector(getLoadError);
  const known = useRef(error);
  useEffect(() => {
    if (error && !known.current) showToast(error);
    known.current = error;
  }, [error]);
};
