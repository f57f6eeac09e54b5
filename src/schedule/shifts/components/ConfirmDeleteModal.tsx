import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {confirmation} from '@/common/modals/confirmation';

export const ConfirmDeleteModal = confirmation(
  {
    title: 'Confirm Delete',
    text: 'Are you sure you want to delete this shift?',
    button: 'OK',
    status: ButtonStatus.REJECTED,
  },
  ({handleDeleteShift}: {handleDeleteShift: () => void}) => handleDeleteShift(),
);
