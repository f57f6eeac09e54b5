import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {confirmation} from '@/common/modals/confirmation';

export const CancelJoinOrgModal = confirmation(
  {
    title: 'Withdraw Join Request',
    text: 'You are about to withdraw your request to join the section. Proceed to do so?',
    button: 'Withdraw Request!',
    status: ButtonStatus.REJECTED,
  },
  ({buttonPress}: {buttonPress: () => void}) => buttonPress(),
);
