import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {teal2, turquoise2, red, navy, white, gray4} = theme.color;

export const EmailUnknown = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={134} rx={58} ry={5} fill={gray4} />
    <Rect x={46} y={46} width={108} height={80} rx={10} fill={turquoise2} />
    <Path
      d="M50 54l50 40 50-40"
      stroke={navy}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Circle cx={150} cy={48} r={18} fill={red} />
    <Path d="M143.5 41.5l13 13M156.5 41.5l-13 13" stroke={white} strokeWidth={5} strokeLinecap="round" />
  </>,
);
