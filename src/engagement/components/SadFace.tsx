import {Circle, Ellipse, Path} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {gray2, gray4} = theme.color;

export const SadFace = drawing(
  130,
  130,
  <>
    <Circle cx={65} cy={62} r={48} fill={gray4} />
    <Ellipse cx={65} cy={122} rx={36} ry={4} fill={gray4} />
    <Circle cx={48} cy={52} r={5} fill={gray2} />
    <Circle cx={82} cy={52} r={5} fill={gray2} />
    <Path d="M45 84c8-13 32-13 40 0" stroke={gray2} strokeWidth={5} strokeLinecap="round" fill="none" />
  </>,
);
