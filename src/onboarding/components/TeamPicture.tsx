import {Ellipse, Path} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';
import {DrawnPerson} from './DrawnPerson';

const {turquoise, turquoise2, teal2, red, white, gray4} = theme.color;

/** Colleagues behind the counter. */
export const TeamPicture = drawing(
  240,
  130,
  <>
    <Ellipse cx={120} cy={70} rx={112} ry={56} fill={teal2} />
    <Ellipse cx={120} cy={122} rx={96} ry={5} fill={gray4} />
    <DrawnPerson x={66} y={92} color={red} />
    <DrawnPerson x={174} y={92} color={turquoise2} />
    <DrawnPerson x={120} y={84} color={turquoise} />
    <Path d="M36 84h168a6 6 0 0 1 6 6v30H30V90a6 6 0 0 1 6-6z" fill={white} stroke={turquoise2} strokeWidth={3} />
    <Path d="M30 100h180" stroke={turquoise2} strokeWidth={3} />
  </>,
);
