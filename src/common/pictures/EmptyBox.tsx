import {Circle, Ellipse, Path} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, turquoise2, teal2, yellow, gray4, red} = theme.color;

export const EmptyBox = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={134} rx={58} ry={5} fill={gray4} />
    <Path d="M56 76l14-14h60l14 14z" fill="#D9A94F" />
    <Path d="M56 76h88v50a6 6 0 0 1-6 6H62a6 6 0 0 1-6-6z" fill={yellow} />
    <Path d="M56 76l-18 15 22 7 14-22zM144 76l18 15-22 7-14-22z" fill="#FEDD9F" />
    <Path d="M88 112h24" stroke="#D9A94F" strokeWidth={5} strokeLinecap="round" />
    <Path d="M100 52c-10-12 10-16 0-30" stroke={turquoise} strokeWidth={3} strokeLinecap="round" fill="none" />
    <Circle cx={74} cy={40} r={5} fill={turquoise2} />
    <Circle cx={130} cy={34} r={4} fill={red} />
    <Circle cx={118} cy={50} r={3} fill={turquoise} />
  </>,
);
