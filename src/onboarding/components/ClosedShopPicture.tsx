import {Ellipse, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {gray3, gray4, gray5, white} = theme.color;
const windows = [62, 92, 122];

/** A shop in grey, since it is not open to the user yet. */
export const ClosedShopPicture = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={138} rx={74} ry={5} fill={gray4} />
    <Path d="M44 46l12-22h88l12 22z" fill={gray3} />
    <Rect x={48} y={46} width={104} height={90} fill={gray4} />
    {windows.map(x => (
      <Path key={x} d={`M${x} 78V62a8 8 0 0 1 16 0v16z`} fill={white} />
    ))}
    <Path d="M42 86h116l6 14H36z" fill={gray3} />
    <Rect x={58} y={106} width={50} height={24} rx={2} fill={white} />
    <Rect x={118} y={104} width={24} height={32} rx={2} fill={gray3} />
    <Path d="M83 106v24" stroke={gray5} strokeWidth={3} />
  </>,
);
