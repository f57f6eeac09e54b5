import {useTranslation} from 'react-i18next';
import {noop} from '@/core/values';
import {GenericModal} from './GenericModal';

interface SingleChoiceModalProps {
  closeModal: () => void;
  title: string;
  text: string;
  onConfirm?: () => void;
  choiceText?: string;
}

/** Asks for one confirmation. */
export const SingleChoiceModal = ({closeModal, title, text, onConfirm = noop, choiceText}: SingleChoiceModalProps) => {
  const {t} = useTranslation();
  return (
    <GenericModal
      exitCross
      closeModal={closeModal}
      title={title}
      description={text}
      buttonText={choiceText ?? t('Confirm')}
      buttonPress={onConfirm}
    />
  );
};
