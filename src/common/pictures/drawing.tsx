import type {ReactNode} from 'react';
import Svg from 'react-native-svg';

export interface PictureProps {
  /** The width in points. The height follows from it. */
  size?: number;
}

/** Makes a picture from the shapes of `content` on a sheet of the given size. Screen readers skip it. */
export const drawing = (width: number, height: number, content: ReactNode) => {
  const Picture = ({size = width}: PictureProps) => (
    <Svg width={size} height={(size * height) / width} viewBox={`0 0 ${width} ${height}`} aria-hidden>
      {content}
    </Svg>
  );
  return Picture;
};
