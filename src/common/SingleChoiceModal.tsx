import {noop} from '../core/values';
import {GenericModal} from './GenericModal';

interface SingleChoiceModalProps {
  closeModal: () => void;
  title: string;
  text: string;
  onConfirm?: () => void;
  choiceText?: string;
}

/** Asks for one confirmation. */
export const SingleChoiceModal = ({
  closeModal,
  title,
  text,
  onConfirm = noop,
  choiceText = 'Confirm',
}: SingleChoiceModalProps) => (
  <GenericModal
    exitCross
    closeModal={closeModal}
    title={title}
    description={text}
    buttonText={choiceText}
    buttonPress={onConfirm}
  />
);
