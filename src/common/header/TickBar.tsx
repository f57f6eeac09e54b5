import {theme} from '../theme';
import {ButtonBar} from './ButtonBar';

interface TickBarProps {
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/** Sends the rows that are ticked above it. */
export const TickBar = ({label, disabled, onPress}: TickBarProps) => (
  <ButtonBar
    primary
    color={disabled ? theme.color.gray3 : theme.color.turquoise}
    toolbarItems={[{label, disabled, onClick: onPress}]}
  />
);
