import {useEffect, useEffectEvent, type ComponentProps} from 'react';
import {noop} from '@/core/values';
import {ModalComponent} from './ModalComponent';

interface WaitModalProps extends Omit<ComponentProps<typeof ModalComponent>, 'isVisible' | 'secondaryButtonPress'> {
  /** The time after which the modal closes, in milliseconds. With 0 it stays open. */
  ms?: number;
  onClose?: () => void;
}

/** A modal that closes by itself after a while. */
export const WaitModal = ({closeModal, ms = 5000, onClose = noop, ...card}: WaitModalProps) => {
  const close = () => {
    closeModal();
    onClose();
  };
  const closeInTime = useEffectEvent(close);
  useEffect(() => {
    if (ms <= 0) return;
    const timer = setTimeout(() => closeInTime(), ms);
    return () => clearTimeout(timer);
  }, [ms]);
  return <ModalComponent {...card} isVisible preventBackdropClose closeModal={close} secondaryButtonPress={close} />;
};
