import {Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, turquoise2, teal2, yellow, navy, white, gray4} = theme.color;
const days = Array.from({length: 12}, (_, index) => ({x: 67 + (index % 4) * 18, y: 69 + Math.floor(index / 4) * 17}));

export const EmptyCalendar = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={136} rx={56} ry={5} fill={gray4} />
    <Rect x={54} y={32} width={92} height={98} rx={10} fill={white} stroke={turquoise2} strokeWidth={3} />
    <Path d="M54 58V42a10 10 0 0 1 10-10h72a10 10 0 0 1 10 10v16z" fill={turquoise} />
    <Path d="M76 24v16M124 24v16" stroke={navy} strokeWidth={5} strokeLinecap="round" />
    {days.map(({x, y}, index) => (
      <Rect key={index} x={x} y={y} width={12} height={11} rx={3} fill={index === 6 ? yellow : gray4} />
    ))}
  </>,
);
