import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, turquoise2, teal2, yellow, white, gray4} = theme.color;

export const EmailSent = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={134} rx={58} ry={5} fill={gray4} />
    <Rect x={46} y={46} width={108} height={80} rx={10} fill={turquoise} />
    <Path
      d="M50 54l50 40 50-40"
      stroke={white}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Path d="M24 62h14M18 80h20M26 98h12" stroke={turquoise2} strokeWidth={5} strokeLinecap="round" />
    <Circle cx={150} cy={48} r={18} fill={yellow} />
    <Path
      d="M142 48l6 6 11-12"
      stroke={white}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </>,
);
