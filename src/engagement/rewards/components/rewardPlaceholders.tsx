import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

// Drawings for rewards without a picture of their own

const {turquoise, turquoise2, yellow, navy, white} = theme.color;

export const EmptyRewards = drawing(
  100,
  100,
  <>
    <Ellipse cx={50} cy={80} rx={30} ry={4} fill={turquoise2} />
    <Rect x={26} y={46} width={48} height={34} rx={3} fill={turquoise} />
    <Rect x={22} y={36} width={56} height={13} rx={3} fill={navy} />
    <Rect x={45} y={36} width={10} height={44} fill={yellow} />
    <Path
      d="M50 35c-4-12-18-14-18-6 0 5 9 6 18 6 9 0 18-1 18-6 0-8-14-6-18 6z"
      stroke={yellow}
      strokeWidth={4}
      strokeLinejoin="round"
      fill="none"
    />
  </>,
);

export const EmptyCashRewards = drawing(
  100,
  100,
  <>
    <Rect x={26} y={28} width={58} height={32} rx={4} fill={turquoise2} />
    <Rect x={16} y={38} width={62} height={34} rx={4} fill={turquoise} />
    <Circle cx={47} cy={55} r={9} fill={white} />
    <Path d="M24 46h6M64 64h6" stroke={white} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={74} cy={70} r={11} fill="#D9A94F" />
    <Circle cx={74} cy={70} r={8} fill={yellow} />
  </>,
);
