import {Circle, Ellipse, G, Path, Rect} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';

const {turquoise, turquoise2, teal2, yellow, red, navy, white, gray3, gray4, orange} = theme.color;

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
