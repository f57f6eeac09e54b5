import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {setTimeToSubmitPhoto} from '@/store/cico/actions';
import {CicoActionTypes} from '@/store/cico/cicoActionTypes';
import {sltCicoActionType, sltIsWaitingForCicoResponse, sltTimeToSubmitPhoto} from '@/store/cico/cicoSelectors';
import {DailyRoutes} from '@/store/navigation/routes';

const MILLISECONDS_TO_CONFIRM = 120_000;

/**
 * The photo of a clock-out must be sent within two minutes, so that nobody sends it on the way home. Both photo screens
 * share the countdown. It stops when the upload begins, and starts anew when the upload fails. Returns the milliseconds
 * that are left, or undefined for other clock actions.
 */
export const usePhotoDeadline = () => {
  const dispatch = useDispatch();
  const navigate = useNavigate();
  const deadline = useTypedSelector(sltTimeToSubmitPhoto);
  const isClockOut = useTypedSelector(sltCicoActionType) === CicoActionTypes.CLOCK_OUT;
  const isWaiting = useTypedSelector(sltIsWaitingForCicoResponse);
  const isRunning = useIsFocused() && isClockOut && !isWaiting;
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    if (!isRunning) return undefined;
    const check = () => {
      setNow(Date.now());
      if (!deadline) dispatch(setTimeToSubmitPhoto(Date.now() + MILLISECONDS_TO_CONFIRM));
      else if (Date.now() >= deadline) navigate(DailyRoutes.PHOTO_CONFIRM_TIMEOUT);
    };
    check();
    const timer = setInterval(check, 1000);
    return () => clearInterval(timer);
  }, [deadline, dispatch, isRunning, navigate]);

  if (!isClockOut) return undefined;
  // a second that has begun counts as a whole one
  return Math.max(0, Math.ceil(((deadline ?? now + MILLISECONDS_TO_CONFIRM) - now) / 1000) * 1000);
};
