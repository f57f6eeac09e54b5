/*
 * Holds the modals that confirm a step for a whole week, and one that only explains why a schedule
 * cannot be created. The confirming ones are built by `confirmation`: each passes its texts and
 * names the one callback that its opener must supply.
 */
import {useTranslation} from 'react-i18next';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {confirmation} from '@/common/modals/confirmation';
import {GenericModal} from '@/common/modals/GenericModal';

/**
 * The deletion itself is the opener's work, including leaving the screen of the deleted week.
 */
export const DeleteModal = confirmation(
  {
    title: 'Confirm Delete',
    text: 'All shifts from this week will be deleted. Do you wish to proceed?',
    button: 'Delete',
    status: ButtonStatus.REJECTED,
  },
  ({onDelete}: {onDelete: () => void}) => onDelete(),
);
export const UnPublishModal = confirmation(
  {
    title: 'Unpublish Week',
    text: "Employees will no longer be notified about any updates made in the week's schedule.\n\nYou can publish it again after making changes.",
    button: 'Unpublish',
    status: ButtonStatus.REJECTED,
  },
  ({onUnpublish}: {onUnpublish: () => void}) => onUnpublish(),
);
export const RequestModal = confirmation(
  {
    title: 'Request Part Time Availability',
    text: 'New shift requests will be sent out to all part timers.\n\nThose without the app will not be able to receive updates. Send invites to them at ‘More’ tab > My Team > Add Staff.',
    button: 'Request',
  },
  ({onRequest}: {onRequest: () => void}) => onRequest(),
);

/**
 * Has no callback besides `closeModal`, since there is nothing to confirm. Its text states the
 * rule that `create` in `ShiftBasedCreateSchedule` checks: one category and one day at least.
 */
export const ShiftBasedCreateScheduleFieldsModal = ({closeModal}: {closeModal: () => void}) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={t('Unable To Create Schedule For The Week')}
      description={t('Please select at least one shift category and at least one day.')}
      buttonText={t('Okay')}
    />
  );
};
