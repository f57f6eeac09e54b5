import {useTranslation} from 'react-i18next';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {confirmation} from '@/common/modals/confirmation';
import {GenericModal} from '@/common/modals/GenericModal';

// Modals that ask before a slot of a published week is changed, since the staff already see it.

interface PublishedAssignProps {
  closeModal: () => void;
  /** True to remove the person from the shift, false to add them. */
  userAssigned: boolean;
  toggleEmployeeToShift: () => void;
}

export const PublishedAssign = ({closeModal, userAssigned, toggleEmployeeToShift}: PublishedAssignProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={userAssigned ? t('Confirm remove person') : t('Confirm add person')}
      description={t('You are editing a published shift. Employees will be notified of shift changes.')}
      buttonText={t('Okay')}
      buttonPress={toggleEmployeeToShift}
    />
  );
};

export const PublishedUnassign = confirmation(
  {
    title: 'Remove Shift from Staff?',
    text: 'This staff will be removed\nfrom their assigned shift.\nProceed to do so?',
    button: 'Remove',
    status: ButtonStatus.REJECTED,
  },
  ({handleUnassign}: {handleUnassign: () => void}) => handleUnassign(),
);

export const EditPublishedSlotModal = confirmation(
  {
    title: 'Confirm shift change',
    text: 'You are editing a published shift. Employees will be notified of shift changes.',
    button: 'OK',
  },
  ({updateSlotTime}: {updateSlotTime: () => void}) => updateSlotTime(),
);
