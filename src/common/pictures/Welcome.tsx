import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {teal2, turquoise, turquoise2, yellow, red, navy, white, gray4} = theme.color;
const stripes = Array.from({length: 8}, (_, index) => 34 + index * 18);

/** Depicts a shop that opens, and a phone that says who is coming. */
export const Welcome = drawing(
  240,
  180,
  <>
    <Ellipse cx={120} cy={98} rx={116} ry={76} fill={teal2} />
    <Ellipse cx={120} cy={166} rx={104} ry={7} fill={gray4} />
    <Rect x={42} y={62} width={128} height={104} fill={white} stroke={turquoise2} strokeWidth={3} />
    <Rect x={54} y={92} width={52} height={44} rx={3} fill={turquoise2} />
    <Path d="M80 92v44M54 114h52" stroke={white} strokeWidth={3} />
    <Rect x={118} y={92} width={38} height={72} rx={3} fill={navy} />
    <Circle cx={126} cy={130} r={3} fill={yellow} />
    {stripes.map((x, index) => (
      <Path key={x} d={`M${x} 46h18v26a9 9 0 0 1-18 0z`} fill={index % 2 ? turquoise2 : turquoise} />
    ))}
    <Rect x={30} y={36} width={152} height={12} rx={4} fill={navy} />
    <Rect x={162} y={70} width={52} height={96} rx={9} fill={navy} />
    <Rect x={167} y={78} width={42} height={76} rx={4} fill={white} />
    <Circle cx={188} cy={104} r={14} fill={yellow} />
    <Path
      d="M181 104l5 5 9-10"
      stroke={white}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Rect x={174} y={127} width={28} height={6} rx={3} fill={turquoise} />
    <Rect x={174} y={138} width={18} height={6} rx={3} fill={red} />
  </>,
);
