import {ModalComponent} from './ModalComponent';

interface ErrorModalProps {
  closeModal: () => void;
  title: string;
  subtitle: string;
  onClose?: () => void;
}

export const ErrorModal = ({closeModal, onClose, ...texts}: ErrorModalProps) => {
  const close = () => {
    closeModal();
    onClose?.();
  };
  return <ModalComponent isVisible closeModal={close} buttonText="OK" buttonPress={close} {...texts} />;
};
