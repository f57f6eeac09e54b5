import {useState, type ReactNode} from 'react';
import {ButtonStatus, RoundedButton} from '../buttons/RoundedButton';

/** A button that opens what its children draw. */
export const Opened = ({name, children}: {name: string; children: (close: () => void) => ReactNode}) => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <RoundedButton autoLength status={ButtonStatus.SECONDARY} text={name} onPress={() => setIsOpen(true)} />
      {isOpen && children(() => setIsOpen(false))}
    </>
  );
};
