/*
 * Draws the small pictures on the attendance method cards. Two of them are five-day weeks that
 * differ only in their bars; the third is drawn by hand in a frame of the same size.
 */
import {Circle, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, turquoise2, yellow, red, navy, white, gray4} = theme.color;

/**
 * `start` counts from 12 units below the top of the picture, so `[44, 32]` runs from 56 to 88.
 * Keep the sum of both within 78, or the bar passes the end of the day lines at 90. Without a
 * colour the bar is turquoise.
 */
type Bar = readonly [start: number, length: number, color?: string];
/** Draws five days side by side. The bar in each of them is the shift, which runs from top to bottom. */
const weekPicture = (bars: readonly Bar[]) =>
  drawing(
    240,
    100,
    <>
      <Rect x={2} y={2} width={236} height={96} rx={10} fill={white} stroke={turquoise2} strokeWidth={3} />
      {bars.map(([start, length, color = turquoise], day) => (
        <Rect key={day} x={23 + day * 42} y={12 + start} width={26} height={length} rx={6} fill={color} />
      ))}
      {bars.slice(1).map((_bar, day) => (
        <Path key={day} d={`M${57 + day * 42} 10v80`} stroke={gray4} strokeWidth={2} />
      ))}
    </>,
  );

/**
 * Days are 42 units apart: the bars begin at 23, 65, 107, 149 and 191, and the four lines at 57,
 * 99, 141 and 183 fall midway between them.
 */
export const VaryingShifts = weekPicture([
  [0, 34],
  [26, 48, yellow],
  [6, 40],
  [44, 32, red],
  [14, 52, yellow],
]);
/**
 * Five equal bars, each from 26 to 74.
 */
export const SameShifts = weekPicture(Array.from({length: 5}, () => [14, 48]));

/** A clock between two arrows: people come and go when they like. */
export const AnyTime = drawing(
  240,
  100,
  <>
    <Rect x={2} y={2} width={236} height={96} rx={10} fill={white} stroke={turquoise2} strokeWidth={3} />
    <Path d="M24 50h46M170 50h46" stroke={gray4} strokeWidth={8} strokeLinecap="round" />
    <Path
      d="M52 38l14 12-14 12M192 38l14 12-14 12"
      stroke={turquoise}
      strokeWidth={6}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Circle cx={120} cy={50} r={34} fill={yellow} />
    <Circle cx={120} cy={50} r={26} fill={white} />
    <Path d="M120 32v18l12 8" stroke={navy} strokeWidth={5} strokeLinecap="round" strokeLinejoin="round" fill="none" />
  </>,
);
