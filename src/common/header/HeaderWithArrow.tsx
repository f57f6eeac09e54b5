import type {ReactNode} from 'react';
import {useGoBack} from '../hooks/navigation';
import {HeaderFrame, HeaderTitle, type HeaderWayOut} from './HeaderFrame';

interface HeaderWithArrowProps extends HeaderWayOut {
  title?: string;
  headerRight?: ReactNode;
  onBack?: () => void;
}
/** A header with no more than a title, a way back and a button. */
export const HeaderWithArrow = ({title, headerRight, onBack, ...wayOut}: HeaderWithArrowProps) => {
  const goBack = useGoBack();
  return (
    <HeaderFrame {...wayOut} onBack={onBack ?? goBack} right={headerRight}>
      <HeaderTitle>{title}</HeaderTitle>
    </HeaderFrame>
  );
};
