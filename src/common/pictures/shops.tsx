import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, turquoise2, teal2, yellow, navy, white, gray3, gray4, gray5} = theme.color;

const stripes = Array.from({length: 8}, (_item, index) => 49 + index * 19);
const star = (x: number, y: number, size: number) =>
  `M${x} ${y - size}l${size * 0.3} ${size * 0.7} ${size * 0.7} ${size * 0.3} ${-size * 0.7} ${size * 0.3} ${-size * 0.3} ${size * 0.7} ${-size * 0.3} ${-size * 0.7} ${-size * 0.7} ${-size * 0.3} ${size * 0.7} ${-size * 0.3}z`;

interface Paints {
  sky: string;
  walls: string;
  awning: readonly [string, string];
  wood: string;
  stars: string;
}
const shop = ({sky, walls, awning, wood, stars}: Paints) =>
  drawing(
    250,
    250,
    <>
      <Ellipse cx={125} cy={135} rx={120} ry={92} fill={sky} />
      <Ellipse cx={125} cy={222} rx={104} ry={8} fill={gray4} />
      <Path d={[star(44, 46, 14), star(206, 34, 18), star(126, 26, 10), star(226, 84, 9)].join('')} fill={stars} />
      <Rect x={56} y={108} width={138} height={114} fill={white} stroke={walls} strokeWidth={3} />
      <Rect x={70} y={142} width={58} height={48} rx={3} fill={walls} />
      <Path d="M99 142v48M70 166h58" stroke={white} strokeWidth={3} />
      <Rect x={142} y={142} width={38} height={80} rx={3} fill={wood} />
      <Circle cx={150} cy={184} r={3} fill={white} />
      {stripes.map((x, index) => (
        <Path key={x} d={`M${x} 92h19v26a9.5 9.5 0 0 1-19 0z`} fill={awning[index % 2]} />
      ))}
      <Rect x={44} y={80} width={162} height={13} rx={4} fill={wood} />
    </>,
  );
export const ShopWithStars = shop({
  sky: teal2,
  walls: turquoise2,
  awning: [turquoise, turquoise2],
  wood: navy,
  stars: yellow,
});
/** A shop that has closed for good. */
export const ColorlessShop = shop({
  sky: gray5,
  walls: gray4,
  awning: [gray3, gray4],
  wood: gray3,
  stars: 'none',
});
