import {Circle, Ellipse, G, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, turquoise2, teal2, yellow, red, navy, white, gray2, gray3, gray4, orange} = theme.color;
const gold = '#D9A94F';

export const Coin = drawing(
  24,
  24,
  <>
    <Circle cx={12} cy={12} r={11} fill={gold} />
    <Circle cx={12} cy={12} r={8.5} fill={yellow} />
    <Path
      d="M15 9.2c-.5-1-1.6-1.5-3-1.5-1.7 0-2.9.8-2.9 2.1 0 2.9 6 1.5 6 4.4 0 1.3-1.3 2.1-3.1 2.1-1.5 0-2.6-.6-3.1-1.6M12 6v12"
      stroke={navy}
      strokeWidth={1.6}
      strokeLinecap="round"
      fill="none"
    />
  </>,
);

/** For rewards without a picture of their own. */
export const EmptyRewards = drawing(
  100,
  100,
  <>
    <Ellipse cx={50} cy={80} rx={30} ry={4} fill={turquoise2} />
    <Rect x={26} y={46} width={48} height={34} rx={3} fill={turquoise} />
    <Rect x={22} y={36} width={56} height={13} rx={3} fill={navy} />
    <Rect x={45} y={36} width={10} height={44} fill={yellow} />
    <Path
      d="M50 35c-4-12-18-14-18-6 0 5 9 6 18 6 9 0 18-1 18-6 0-8-14-6-18 6z"
      stroke={yellow}
      strokeWidth={4}
      strokeLinejoin="round"
      fill="none"
    />
  </>,
);
export const EmptyCashRewards = drawing(
  100,
  100,
  <>
    <Rect x={26} y={28} width={58} height={32} rx={4} fill={turquoise2} />
    <Rect x={16} y={38} width={62} height={34} rx={4} fill={turquoise} />
    <Circle cx={47} cy={55} r={9} fill={white} />
    <Path d="M24 46h6M64 64h6" stroke={white} strokeWidth={3} strokeLinecap="round" />
    <Circle cx={74} cy={70} r={11} fill={gold} />
    <Circle cx={74} cy={70} r={8} fill={yellow} />
  </>,
);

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

const months = [62, 74, 58, 88, 80, 104];
export const PerformanceGraph = drawing(
  280,
  150,
  <>
    <Path d="M20 30h240M20 63h240M20 96h240" stroke={gray4} strokeWidth={2} />
    {months.map((height, month) => (
      <Rect
        key={month}
        x={32 + month * 38}
        y={130 - height}
        width={22}
        height={height}
        rx={4}
        fill={month === months.length - 1 ? turquoise : turquoise2}
      />
    ))}
    <Path d="M20 130h240" stroke={gray3} strokeWidth={2} />
    <Path
      d={`M${months.map((height, month) => `${43 + month * 38} ${118 - height}`).join('L')}`}
      stroke={orange}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  </>,
);

/** Time off, under a parasol. */
export const OffInLieu = drawing(
  150,
  130,
  <>
    <Circle cx={75} cy={62} r={56} fill={teal2} />
    <Circle cx={112} cy={30} r={13} fill={yellow} />
    <Ellipse cx={75} cy={114} rx={64} ry={9} fill="#FEDD9F" />
    <Path d="M62 34l12 80" stroke={navy} strokeWidth={4} strokeLinecap="round" />
    <Path d="M18 58a46 46 0 0 1 88-13z" fill={turquoise} />
    <Path d="M47 49.5C46 34 50 24 60 20 72 22 79 32 78 41z" fill={white} />
    <Path d="M88 94l34-18M86 94h30l8 17M96 94l-8 17" stroke={red} strokeWidth={5} strokeLinecap="round" fill="none" />
  </>,
);

const voucher = (color: string, x: number, y: number, turn: number) => (
  <G transform={`translate(${x} ${y}) rotate(${turn})`}>
    <Path
      d="M0 6a6 6 0 0 1 6-6h74a6 6 0 0 1 6 6v10a6 6 0 0 0 0 12v10a6 6 0 0 1-6 6H6a6 6 0 0 1-6-6V28a6 6 0 0 0 0-12z"
      fill={color}
    />
    <Path d="M58 5v34" stroke={white} strokeWidth={2} strokeDasharray="4 4" />
    <Path d="M14 16h30M14 28h20" stroke={white} strokeWidth={4} strokeLinecap="round" />
  </G>
);
export const PartnerVouchers = drawing(
  180,
  85,
  <>
    <Ellipse cx={90} cy={78} rx={72} ry={5} fill={gray4} />
    {voucher(turquoise, 14, 22, -8)}
    {voucher(orange, 80, 12, 10)}
  </>,
);
