import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, turquoise2, teal2, yellow, red, navy, white, gray4} = theme.color;

const person = (x: number, colour: string) => (
  <>
    <Circle cx={x} cy={62} r={15} fill={colour} />
    <Path d={`M${x - 26} 132v-20a26 26 0 0 1 52 0v20z`} fill={colour} />
  </>
);

/** Two people, and the present that both of them get. */
export const ReferralPicture = drawing(
  320,
  160,
  <>
    <Rect width={320} height={160} fill={teal2} />
    <Ellipse cx={160} cy={134} rx={132} ry={7} fill={gray4} />
    {person(74, navy)}
    {person(246, turquoise)}
    <Path d="M104 52c32-30 80-30 112 0" stroke={turquoise2} strokeWidth={4} strokeDasharray="8 8" fill="none" />
    <Rect x={132} y={88} width={56} height={44} rx={4} fill={yellow} />
    <Rect x={126} y={76} width={68} height={16} rx={4} fill={yellow} />
    <Path d="M160 76v56" stroke={red} strokeWidth={9} />
    <Path d="M126 92h68" stroke={white} strokeWidth={2} />
    <Path
      d="M160 75c-24 2-26-22-12-20 8 1 12 12 12 20c0-8 4-19 12-20c14-2 12 22-12 20z"
      stroke={red}
      strokeWidth={4}
      strokeLinejoin="round"
      fill="none"
    />
  </>,
);
