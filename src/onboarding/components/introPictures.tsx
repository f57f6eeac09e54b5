import type {ReactNode} from 'react';
import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';
import {DrawnPerson} from './DrawnPerson';

const {turquoise, turquoise2, teal2, yellow, red, navy, white, gray4} = theme.color;

/** Draws a phone with `screen` on it, and `beside` around it. */
const phonePicture = (screen: ReactNode, beside: ReactNode) =>
  drawing(
    300,
    250,
    <>
      <Ellipse cx={150} cy={130} rx={140} ry={96} fill={teal2} />
      <Ellipse cx={150} cy={238} rx={90} ry={7} fill={gray4} />
      <Rect x={95} y={18} width={110} height={214} rx={16} fill={navy} />
      <Rect x={103} y={30} width={94} height={188} rx={8} fill={white} />
      {screen}
      {beside}
    </>,
  );
const tick = (x: number, y: number) => (
  <>
    <Circle cx={x} cy={y} r={20} fill={yellow} />
    <Path
      d={`M${x - 9} ${y}l7 7 12-14`}
      stroke={white}
      strokeWidth={5}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </>
);
const rows = [58, 94, 130, 166];

/** For the slide on live updates: a list of the staff, two of them, and a pin on a map. */
export const introSlide1 = phonePicture(
  rows.map((y, row) => (
    <Path key={y} d={`M138 ${y}h48`} stroke={row === 2 ? red : turquoise} strokeWidth={9} strokeLinecap="round" />
  )),
  <>
    {rows.map(y => (
      <Circle key={y} cx={120} cy={y} r={9} fill={turquoise2} />
    ))}
    <DrawnPerson x={52} y={196} color={turquoise} />
    <DrawnPerson x={248} y={196} color={red} />
    <Path d="M248 132s-17-18-17-31a17 17 0 0 1 34 0c0 13-17 31-17 31z" fill={yellow} />
    <Circle cx={248} cy={101} r={6} fill={white} />
  </>,
);

/** For the slide on timesheets: hours and their sum. */
export const introSlide2 = phonePicture(
  <>
    <Rect x={103} y={30} width={94} height={30} rx={8} fill={turquoise} />
    {rows.slice(0, 3).map(y => (
      <Path key={y} d={`M114 ${y + 24}h34M164 ${y + 24}h22`} stroke={gray4} strokeWidth={8} strokeLinecap="round" />
    ))}
    <Path d="M114 196h72" stroke={turquoise} strokeWidth={10} strokeLinecap="round" />
  </>,
  tick(212, 196),
);

/** For the slide on clocking in: a finger on a button below a clock. */
export const introSlide3 = phonePicture(
  <>
    <Circle cx={150} cy={96} r={32} fill={turquoise2} />
    <Path d="M150 76v20l14 9" stroke={navy} strokeWidth={6} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    <Rect x={114} y={152} width={72} height={28} rx={14} fill={turquoise} />
    <Path d="M134 166h32" stroke={white} strokeWidth={6} strokeLinecap="round" />
  </>,
  <>
    <Path d="M184 176l46 30" stroke={yellow} strokeWidth={20} strokeLinecap="round" />
    <Path d="M226 204l30 20" stroke={red} strokeWidth={30} strokeLinecap="round" />
  </>,
);

/** For the slide on breaks: a steaming cup. */
export const introSlideEmployee2 = phonePicture(
  <>
    <Path d="M138 70v44M162 70v44" stroke={turquoise} strokeWidth={13} strokeLinecap="round" />
    <Path d="M118 150h64M128 170h44" stroke={gray4} strokeWidth={8} strokeLinecap="round" />
  </>,
  <>
    <Path d="M206 166h56v30a20 20 0 0 1-20 20h-16a20 20 0 0 1-20-20z" fill={yellow} />
    <Path d="M262 174h6a10 10 0 0 1 0 22h-7" stroke={yellow} strokeWidth={6} fill="none" />
    <Path
      d="M222 154q-7-8 0-16t0-16M244 154q-7-8 0-16t0-16"
      stroke={turquoise2}
      strokeWidth={5}
      strokeLinecap="round"
      fill="none"
    />
  </>,
);
