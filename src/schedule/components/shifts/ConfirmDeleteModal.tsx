/*
 * Pairs the fixed wording of a delete question with a callback from the modal's props, which does
 * the deleting.
 */
import {confirmation} from '../../../common/modals/confirmation';
import {ButtonStatus} from '../../../common/RoundedButton';

export const ConfirmDeleteModal = confirmation(
  {
    title: 'Confirm Delete',
    text: 'Are you sure you want to delete this shift?',
    button: 'OK',
    status: ButtonStatus.REJECTED,
  },
  ({handleDeleteShift}: {handleDeleteShift: () => void}) => handleDeleteShift(),
);
