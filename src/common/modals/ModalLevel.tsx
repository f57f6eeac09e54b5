import {createContext, useContext, useLayoutEffect, useState, type PropsWithChildren} from 'react';
import {getPlatform} from '@/platform/platform';

type Show = (isFirst: boolean) => void;

/** The open modals that stand side by side, the first one first. A modal within another stands on a level of its own. */
const Level = createContext<Show[]>([]);

export const ModalLevel = ({children}: PropsWithChildren) => {
  const [modals] = useState<Show[]>(() => []);
  return <Level value={modals}>{children}</Level>;
};

/**
 * Whether an open modal can be shown. An iPhone shows only one on each level, and forgets any other that is opened: there
 * it waits until those before it have closed.
 */
export const useModalTurn = (isOpen: boolean) => {
  const level = useContext(Level);
  const [isFirst, setIsFirst] = useState(false);
  useLayoutEffect(() => {
    if (!isOpen) return;
    level.push(setIsFirst);
    level[0]?.(true);
    return () => {
      setIsFirst(false);
      level.splice(level.indexOf(setIsFirst), 1);
      level[0]?.(true);
    };
  }, [isOpen, level]);
  return isOpen && (isFirst || getPlatform() !== 'ios');
};
