import type {ReactNode} from 'react';
import type {ColorValue, StyleProp, ViewStyle} from 'react-native';
import Svg, {Circle, Path, Rect} from 'react-native-svg';
import {theme} from './theme';

/** The app's own icons, drawn as strokes on a square of 24. */
const glyphs = {
  more: (
    <>
      <Circle cx={5} cy={12} r={1.6} />
      <Circle cx={12} cy={12} r={1.6} />
      <Circle cx={19} cy={12} r={1.6} />
    </>
  ),
  shop: (
    <>
      <Path d="M4 10v10h16V10" />
      <Path d="M3 9l2-5h14l2 5a3 3 0 0 1-6 0 3 3 0 0 1-6 0 3 3 0 0 1-6 0z" />
      <Path d="M9.5 20v-5.5h5V20" />
    </>
  ),
  sun: (
    <>
      <Circle cx={12} cy={12} r={4.2} />
      <Path d="M12 2.5v2.2M12 19.3v2.2M2.5 12h2.2M19.3 12h2.2M5.3 5.3l1.5 1.5M17.2 17.2l1.5 1.5M5.3 18.7l1.5-1.5M17.2 6.8l1.5-1.5" />
    </>
  ),
  calendar: (
    <>
      <Rect x={3.5} y={5} width={17} height={15.5} rx={2.5} />
      <Path d="M3.5 10h17M8 2.8V7M16 2.8V7M8 14h2M14 14h2" />
    </>
  ),
  message: <Path d="M4 5h16v11H10l-4.5 3.8V16H4z" />,
  reward: (
    <>
      <Circle cx={12} cy={13} r={7.8} />
      <Path d="M12 8.8V13l2.8 1.8M9.5 2.8h5" />
    </>
  ),
} satisfies Record<string, ReactNode>;

export type CustomIconName = keyof typeof glyphs;

interface CustomIconProps {
  name: CustomIconName;
  size?: number;
  color?: ColorValue;
  style?: StyleProp<ViewStyle>;
}

export const CustomIcon = ({name, size = 24, color = theme.color.navy, style}: CustomIconProps) => (
  <Svg
    width={size}
    height={size}
    viewBox="0 0 24 24"
    fill="none"
    stroke={color}
    strokeWidth={1.8}
    strokeLinecap="round"
    strokeLinejoin="round"
    style={style}
  >
    {glyphs[name]}
  </Svg>
);
