import type {ReactNode} from 'react';
import Svg, {Path} from 'react-native-svg';
import {theme} from '../theme';
import {Touchable, type TouchableProps} from '../Touchable';

/** A heart in one broad stroke, open at the lower left. */
export const EngagementIcon = ({isSelected}: {isSelected: boolean}) => (
  <Svg width={23} height={24} viewBox="0 0 23 20" aria-hidden>
    <Path
      d="M11.5 18L20 9.4A4.9 4.9 0 0 0 11.5 4A4.9 4.9 0 0 0 3 9.4Q4.4 11.6 7.6 9"
      fill="none"
      stroke={isSelected ? theme.color.turquoise : theme.color.gray1}
      strokeWidth={2.4}
      strokeLinejoin="round"
    />
  </Svg>
);

interface EngagementIconButtonProps extends Omit<TouchableProps, 'children'> {
  isSelected: boolean;
  children?: ReactNode;
}
EngagementIcon.Button = function EngagementIconButton({isSelected, children, ...others}: EngagementIconButtonProps) {
  return (
    <Touchable {...others} style={{height: 56, gap: 2, alignItems: 'center', justifyContent: 'center'}}>
      <EngagementIcon isSelected={isSelected} />
      {children}
    </Touchable>
  );
};
