import {useTranslation} from 'react-i18next';
import {noop} from '@/core/values';
import {ContactSupport} from '../support/ContactSupport';
import {ModalComponent, type ModalComponentProps} from './ModalComponent';

interface TextModalProps extends Pick<ModalComponentProps, 'closeModal' | 'title' | 'titleStyle' | 'subtitle'> {
  buttonText?: string;
  /** Runs when the user closes the modal, in whatever way. */
  onClose?: () => void;
  shouldShowContactSupport?: boolean;
  /** The message that is already written when the support chat opens. */
  contactSupportMessage?: string;
}

export const TextModal = ({
  closeModal,
  buttonText,
  onClose = noop,
  shouldShowContactSupport,
  contactSupportMessage,
  ...texts
}: TextModalProps) => {
  const {t} = useTranslation();
  const close = () => {
    onClose();
    closeModal();
  };
  return (
    <ModalComponent isVisible closeModal={close} buttonText={buttonText || t('OK')} buttonPress={close} {...texts}>
      {shouldShowContactSupport ? <ContactSupport prefilledMessage={contactSupportMessage} /> : null}
    </ModalComponent>
  );
};
