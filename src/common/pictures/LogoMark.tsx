import {Rect} from 'react-native-svg';
import {theme} from '../theme';
import {drawing} from './drawing';

const {turquoise, white, yellow} = theme.color;

/** The app's sign. It depicts the shifts of a day. */
export const LogoMark = drawing(
  48,
  48,
  <>
    <Rect width={48} height={48} rx={12} fill={turquoise} />
    <Rect x={9} y={11} width={19} height={6.5} rx={3.25} fill={white} />
    <Rect x={17} y={20.75} width={22} height={6.5} rx={3.25} fill={yellow} />
    <Rect x={9} y={30.5} width={15} height={6.5} rx={3.25} fill={white} />
  </>,
);
