import {
  createContext,
  useContext,
  useMemo,
  useState,
  type ComponentType,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import {ClosingShield} from './TapShield';

interface Closable {
  closeModal: () => void;
}
interface OpenModal {
  component: (props: never) => ReactNode;
  props: object;
}

/** What `withModal` gives a screen. */
export interface WithModal {
  /** Opens `component` in place of the modal that is open. It closes itself through its `closeModal`. */
  showModal: <Props extends Closable>(component: (props: Props) => ReactNode, props: Omit<Props, 'closeModal'>) => void;
  /** Gives the open modal new properties: all of them. */
  updateProps: (props: object) => void;
  hideModal: () => void;
}

const Operations = createContext<WithModal | null>(null);
const Opened = createContext<OpenModal | null>(null);

const useOperations = () => {
  const operations = useContext(Operations);
  if (!operations) throw new Error('No ModalProvider stands above');
  return operations;
};

/** Holds the one modal that screens open by its component, not by an id. Nothing else below draws again for it. */
export const ModalProvider = ({children}: PropsWithChildren) => {
  const [opened, setOpened] = useState<OpenModal | null>(null);
  const operations = useMemo<WithModal>(
    () => ({
      showModal: (component, props) => setOpened({component, props}),
      updateProps: props => setOpened(held => held && {...held, props}),
      hideModal: () => setOpened(null),
    }),
    [],
  );
  return (
    <Operations value={operations}>
      <Opened value={opened}>{children}</Opened>
    </Operations>
  );
};

export const ContextModalRoot = () => {
  const {hideModal} = useOperations();
  const opened = useContext(Opened);
  const Component = opened?.component as ComponentType<Closable> | undefined;
  return (
    <>
      {Component && <Component {...opened?.props} closeModal={hideModal} />}
      <ClosingShield isOpen={Boolean(opened)} />
    </>
  );
};

export const withModal = <Props extends object>(Screen: ComponentType<Props & WithModal>) => {
  const ScreenWithModal = (props: Props) => <Screen {...props} {...useOperations()} />;
  return ScreenWithModal;
};
