import type {ReactNode} from 'react';
import Svg from 'react-native-svg';

export interface PictureProps {
  /** The width in points. The height follows. */
  size?: number;
}

/** A picture made of the shapes of `content` on a sheet of the given size. Screen readers pass it by. */
export const drawing = (width: number, height: number, content: ReactNode) => {
  const Picture = ({size = width}: PictureProps) => (
    <Svg width={size} height={(size * height) / width} viewBox={`0 0 ${width} ${height}`} aria-hidden>
      {content}
    </Svg>
  );
  return Picture;
};
