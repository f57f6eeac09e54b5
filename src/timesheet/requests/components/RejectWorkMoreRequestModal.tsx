import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {GenericModal} from '@/common/modals/GenericModal';
import {rejectWorkMoreRequest} from '@/store/timesheet/requests/workMoreRequestActions';

interface RejectWorkMoreRequestModalProps {
  workMoreRequestId: string;
  /** The time at which the employee clocked out before they worked on, as "HH:mm". */
  clockOutTime: string;
  closeModal: () => void;
}
export const RejectWorkMoreRequestModal = ({
  workMoreRequestId,
  clockOutTime,
  closeModal,
}: RejectWorkMoreRequestModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Reject Work More Request?')}
      description={t(
        'The “Time Out” record will revert to previous clock out ({{clockOutTime}}).\nWould you like to continue?',
        {clockOutTime},
      )}
      buttonText={t('Reject')}
      buttonStatus={ButtonStatus.REJECTED}
      buttonPress={() => dispatch(rejectWorkMoreRequest.request(workMoreRequestId))}
    />
  );
};
