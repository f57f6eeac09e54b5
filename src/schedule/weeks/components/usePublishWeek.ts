/*
 * Runs publishing in order: a modal asks, its `onPublish` sends the request, and the success
 * callback decides how to tell the user.
 */
import {useNavigation} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {useNavigate} from '@/common/hooks/navigation';
import type {DateKey} from '@/core/dates';
import {showToast} from '@/core/toast';
import {ModalTypes} from '@/store/app/modalTypes';
import {showModal} from '@/store/app/showModal';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {publishWeek} from '@/store/schedule/actions';
import type {Dispatch} from '@/store/storeAccess';

/** Returns a function that asks whether to publish a week, and publishes it. Those who wait see a success screen. */
export const usePublishWeek = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  const {isFocused} = useNavigation();
  return (weekId: string, start: DateKey) => {
    // `isFocused()` is asked when the answer arrives, not when the button is pressed. Whoever has
    // moved on gets a toast instead of being pulled to another screen.
    const onSuccessCallback = () =>
      isFocused() ? navigate(ScheduleRoutes.PUBLISH_SPLASH, {start}) : showToast(t('Week has been published!'));
    // Nothing is sent until the modal calls this.
    const onPublish = () => dispatch(publishWeek.request({weekId, onSuccessCallback}));
    void dispatch(showModal(ModalTypes.PUBLISH_SCHED_MODAL, {start, onPublish}));
  };
};
