import {useTranslation} from 'react-i18next';
import {useDispatch} from 'react-redux';
import type {Dispatch} from '@/store/storeAccess';
import type {ButtonStatus} from '../buttons/RoundedButton';
import {GenericModal} from './GenericModal';

interface Question {
  title: string;
  text: string;
  button: string;
  status?: ButtonStatus;
}

/** Makes a modal that asks the user to confirm something. `confirm` receives the properties of the modal. */
export const confirmation = <Properties extends object>(
  {title, text, button, status}: Question,
  confirm: (properties: Properties, dispatch: Dispatch) => unknown,
) => {
  const ConfirmationModal = (properties: Properties & {closeModal: () => void}) => {
    const {t} = useTranslation();
    const dispatch = useDispatch<Dispatch>();
    return (
      <GenericModal
        exitCross
        closeModal={properties.closeModal}
        title={t(title)}
        description={t(text)}
        buttonText={t(button)}
        buttonStatus={status}
        buttonPress={() => void confirm(properties, dispatch)}
      />
    );
  };
  return ConfirmationModal;
};
