import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, turquoise2, teal2, yellow, navy, white, gray4} = theme.color;

export const EmptyCheck = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={138} rx={50} ry={5} fill={gray4} />
    <Rect x={60} y={30} width={80} height={104} rx={10} fill={white} stroke={turquoise2} strokeWidth={3} />
    <Rect x={82} y={22} width={36} height={16} rx={6} fill={navy} />
    <Path d="M72 58l5 5 9-10M72 82l5 5 9-10" stroke={turquoise} strokeWidth={4} strokeLinecap="round" fill="none" />
    <Path d="M96 58h30M96 82h30M96 106h16" stroke={gray4} strokeWidth={6} strokeLinecap="round" />
    <Circle cx={136} cy={114} r={19} fill={yellow} />
    <Path
      d="M127 114l7 7 12-14"
      stroke={white}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </>,
);
