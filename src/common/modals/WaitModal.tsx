import {useEffect, useEffectEvent, type ComponentProps} from 'react';
import {noop} from '@/core/values';
import {ModalComponent} from './ModalComponent';

interface WaitModalProps extends Omit<ComponentProps<typeof ModalComponent>, 'isVisible' | 'secondaryButtonPress'> {
  /** 0 keeps it open. */
  ms?: number;
  onClose?: () => void;
}

/** Closes by itself. */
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
