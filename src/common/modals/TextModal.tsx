import {useTranslation} from 'react-i18next';
import {noop} from '@/core/values';
import {ContactSupport} from '../support/ContactSupport';
import {ModalComponent, type ModalComponentProps} from './ModalComponent';

interface TextModalProps extends Pick<ModalComponentProps, 'closeModal' | 'title' | 'titleStyle' | 'subtitle'> {
  buttonText?: string;
  /** What follows, however the modal is closed. */
  onClose?: () => void;
  shouldShowContactSupport?: boolean;
  /** What the support chat's composer already says. */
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
