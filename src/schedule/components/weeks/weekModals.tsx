/*
 * Makes the modals that ask for a confirmation from plain texts, plus one modal that just tells
 * why no schedule can be created. `confirmation` takes the property name of the callback and the
 * texts, and returns a component that translates them while rendering and connects the button to
 * that callback. The results are created once at module level, so each keeps its identity between
 * renders and React does not remount it.
 */
import {useTranslation} from 'react-i18next';
import {GenericModal} from '../../../common/GenericModal';
import {ButtonStatus} from '../../../common/RoundedButton';

interface Confirmation {
  title: string;
  text: string;
  button: string;
  /**
   * Left out, as for `RequestModal`, it reaches `GenericModal` as undefined.
   */
  status?: ButtonStatus;
}

/** Asks before something is done. `name` is what the opener calls it. */
const confirmation = <Name extends string>(name: Name, {title, text, button, status}: Confirmation) => {
  // `Name` is inferred as a literal type, so the properties must hold a function under exactly
  // that key: `DeleteModal` requires `onDelete`, and another key is a type error.
  const ConfirmationModal = (properties: {closeModal: () => void} & Readonly<Record<Name, () => void>>) => {
    const {t} = useTranslation();
    return (
      <GenericModal
        exitCross
        closeModal={properties.closeModal}
        title={t(title)}
        description={t(text)}
        buttonText={t(button)}
        buttonStatus={status}
        buttonPress={properties[name]}
      />
    );
  };
  return ConfirmationModal;
};

export const DeleteModal = confirmation('onDelete', {
  title: 'Confirm Delete',
  text: 'All shifts from this week will be deleted. Do you wish to proceed?',
  button: 'Delete',
  status: ButtonStatus.REJECTED,
});
export const UnPublishModal = confirmation('onUnpublish', {
  title: 'Unpublish Week',
  text: "Employees will no longer be notified about any updates made in the week's schedule.\n\nYou can publish it again after making changes.",
  button: 'Unpublish',
  status: ButtonStatus.REJECTED,
});
export const EditPublishedSlotModal = confirmation('updateSlotTime', {
  title: 'Confirm shift change',
  text: 'You are editing a published shift. Employees will be notified of shift changes.',
  button: 'OK',
});
/**
 * The key `onRequest` is also the one under which `ScheduleMoreActionModal` passes its callback to
 * `showModal`; a rename has to reach both.
 */
export const RequestModal = confirmation('onRequest', {
  title: 'Request Part Time Availability',
  text: 'New shift requests will be sent out to all part timers.\n\nThose without the app will not be able to receive updates. Send invites to them at ‘More’ tab > My Team > Add Staff.',
  button: 'Request',
});

/**
 * Not built with `confirmation`, since there is no action to confirm: no `buttonPress` is passed.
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
