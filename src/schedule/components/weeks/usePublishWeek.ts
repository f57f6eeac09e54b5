import {useDispatch} from 'react-redux';
import type {Dispatch} from '../../../app/store';
import {useNavigate} from '../../../common/hooks/navigation';
import type {DateKey} from '../../../core/dates';
import {showModal} from '../../../core/modal';
import {ModalTypes} from '../../../core/modalTypes';
import {ScheduleRoutes} from '../../../core/routes';
import {publishWeek} from '../../state/actions';

/** Gives what publishes a week once the user has confirmed it. The success has a screen of its own. */
export const usePublishWeek = () => {
  const dispatch = useDispatch<Dispatch>();
  const navigate = useNavigate();
  return (weekId: string, start: DateKey) => {
    const onSuccessCallback = () => navigate(ScheduleRoutes.PUBLISH_SPLASH, {start});
    const onPublish = () => dispatch(publishWeek.request({weekId, onSuccessCallback}));
    void dispatch(showModal(ModalTypes.PUBLISH_SCHED_MODAL, {start, onPublish}));
  };
};
