import {Circle, Ellipse, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, turquoise2, teal2, yellow, navy, white, gray4} = theme.color;

/** A code arrives on another phone. */
export const CodePicture = drawing(
  200,
  150,
  <>
    <Ellipse cx={100} cy={82} rx={92} ry={58} fill={teal2} />
    <Ellipse cx={100} cy={138} rx={58} ry={5} fill={gray4} />
    <Rect x={36} y={50} width={46} height={82} rx={8} fill={gray4} />
    <Rect x={41} y={58} width={36} height={62} rx={3} fill={white} />
    <Path
      d="M88 92h18M99 84l8 8-8 8"
      stroke={turquoise}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
    <Rect x={114} y={38} width={52} height={94} rx={9} fill={navy} />
    <Rect x={119} y={47} width={42} height={74} rx={4} fill={white} />
    <Path
      d="M132 20h44a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-32l-10 10V52h-2a8 8 0 0 1-8-8V28a8 8 0 0 1 8-8z"
      fill={yellow}
    />
    {[140, 154, 168].map(x => (
      <Circle key={x} cx={x} cy={36} r={4} fill={white} />
    ))}
    <Path d="M127 84h26M127 96h16" stroke={turquoise2} strokeWidth={5} strokeLinecap="round" />
  </>,
);
