import Svg, {Path} from 'react-native-svg';
import {theme} from '@/common/theme';

export const HeartIcon = ({isLiked}: {isLiked: boolean}) => (
  <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M20.8 4.6a5.5 5.5 0 0 0-7.8 0L12 5.7l-1-1.1a5.5 5.5 0 0 0-7.8 7.8L12 21.2l8.8-8.8a5.5 5.5 0 0 0 0-7.8z"
      stroke={isLiked ? theme.color.red : theme.color.gray1}
      fill={isLiked ? theme.color.red : 'none'}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);
