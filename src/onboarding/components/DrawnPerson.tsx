import {Circle, Path} from 'react-native-svg';
import {theme} from '@/common/theme';

interface DrawnPersonProps {
  x: number;
  /** The lower edge of the shoulders. */
  y: number;
  color: string;
  hair?: string;
}

/** A part of several pictures: the head and shoulders of a person, 40 wide and 50 high. */
export const DrawnPerson = ({x, y, color, hair = theme.color.navy}: DrawnPersonProps) => (
  <>
    <Path d={`M${x - 20} ${y}v-8a14 14 0 0 1 14-14h12a14 14 0 0 1 14 14v8z`} fill={color} />
    <Circle cx={x} cy={y - 35} r={13} fill={theme.color.yellow} />
    <Path d={`M${x - 13} ${y - 35}a13 13 0 0 1 26 0q-13 -8 -26 0z`} fill={hair} />
  </>
);
