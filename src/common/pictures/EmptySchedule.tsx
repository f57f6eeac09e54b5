import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, turquoise2, teal2, yellow, red, navy, white, gray4} = theme.color;

export const EmptySchedule = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={134} rx={66} ry={5} fill={gray4} />
    <Rect x={36} y={34} width={128} height={94} rx={10} fill={white} stroke={turquoise2} strokeWidth={3} />
    <Path d="M68 36v90M100 36v90M132 36v90" stroke={gray4} strokeWidth={2} />
    <Circle cx={52} cy={54} r={7} fill={navy} />
    <Circle cx={52} cy={81} r={7} fill={navy} />
    <Circle cx={52} cy={108} r={7} fill={navy} />
    <Rect x={72} y={48} width={44} height={12} rx={6} fill={turquoise} />
    <Rect x={96} y={75} width={58} height={12} rx={6} fill={yellow} />
    <Rect x={72} y={102} width={32} height={12} rx={6} fill={red} />
  </>,
);
