import {ButtonBar} from '@/common/header/ButtonBar';
import {theme} from '@/common/theme';
import {noop} from '@/core/values';

/** Sends the rows that are ticked above it. Grey while none is. */
export const TickBar = ({label, isActive, onPress}: {label: string; isActive: boolean; onPress: () => void}) => (
  <ButtonBar
    primary
    color={isActive ? theme.color.turquoise : theme.color.gray3}
    toolbarItems={[{label, onClick: isActive ? onPress : noop}]}
  />
);
