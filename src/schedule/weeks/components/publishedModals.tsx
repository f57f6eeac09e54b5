/*
 * Asks for confirmation before a person is put on or taken off a shift of a published week. The
 * modals change nothing themselves: they call back into whoever opened them.
 */
import {useTranslation} from 'react-i18next';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {confirmation} from '@/common/modals/confirmation';
import {GenericModal} from '@/common/modals/GenericModal';

// The staff already see the week: a change of its seats is confirmed first.

interface PublishedAssignProps {
  closeModal: () => void;
  /** The person is to be removed, not added. */
  userAssigned: boolean;
  toggleEmployeeToShift: () => void;
}

/**
 * One modal serves both directions. `userAssigned` picks the title, so true gives "Confirm remove
 * person", but the button calls the same toggle either way.
 */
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

/**
 * `confirmation` gets the texts and a function that picks the callback out of the modal's props.
 */
export const PublishedUnassign = confirmation(
  {
    title: 'Remove Shift from Staff?',
    text: 'This staff will be removed\nfrom their assigned shift.\nProceed to do so?',
    button: 'Remove',
    status: ButtonStatus.REJECTED,
  },
  ({handleUnassign}: {handleUnassign: () => void}) => handleUnassign(),
);
