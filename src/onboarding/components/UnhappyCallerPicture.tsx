import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, teal2, yellow, red, navy, white, gray4} = theme.color;

/** Somebody on the phone hears bad news. */
export const UnhappyCallerPicture = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={138} rx={62} ry={5} fill={gray4} />
    <Path d="M52 136v-12a26 26 0 0 1 26-26h28a26 26 0 0 1 26 26v12z" fill={turquoise} />
    <Circle cx={92} cy={66} r={30} fill={yellow} />
    <Path d="M62 66a30 30 0 0 1 60 0q-30-20-60 0z" fill={navy} />
    <Circle cx={82} cy={68} r={3} fill={navy} />
    <Circle cx={102} cy={68} r={3} fill={navy} />
    <Path d="M82 85q10-9 20 0" stroke={navy} strokeWidth={3.5} strokeLinecap="round" fill="none" />
    <Rect x={117} y={52} width={13} height={34} rx={4} fill={navy} />
    <Path d="M124 86l6 32" stroke={yellow} strokeWidth={11} strokeLinecap="round" />
    <Circle cx={158} cy={40} r={17} fill={red} />
    <Path d="M151 33l14 14M165 33l-14 14" stroke={white} strokeWidth={4.5} strokeLinecap="round" />
  </>,
);
