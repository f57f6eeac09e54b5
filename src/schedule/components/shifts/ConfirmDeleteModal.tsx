import {useTranslation} from 'react-i18next';
import {GenericModal} from '../../../common/GenericModal';
import {ButtonStatus} from '../../../common/RoundedButton';

interface ConfirmDeleteModalProps {
  closeModal: () => void;
  handleDeleteShift: () => void;
}

export const ConfirmDeleteModal = ({closeModal, handleDeleteShift}: ConfirmDeleteModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Confirm Delete')}
      description={t('Are you sure you want to delete this shift?')}
      buttonText={t('OK')}
      buttonStatus={ButtonStatus.REJECTED}
      buttonPress={handleDeleteShift}
    />
  );
};
