import {Circle, Path} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, teal2, red, red2, navy, white} = theme.color;

const clock = (ring: string, face: string, mark: string) =>
  drawing(
    60,
    60,
    <>
      <Circle cx={28} cy={30} r={24} fill={face} stroke={ring} strokeWidth={4} />
      <Path d="M28 16v14l9 6" stroke={navy} strokeWidth={4} strokeLinecap="round" strokeLinejoin="round" fill="none" />
      <Circle cx={47} cy={46} r={11} fill={ring} stroke={white} strokeWidth={2} />
      <Path d={mark} stroke={white} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round" fill="none" />
    </>,
  );
export const OnTime = clock(turquoise, teal2, 'M42 46l4 4 6-7');
export const Late = clock(red, red2, 'M47 40.5v6M47 51.5v0');
