import type {ComponentType, ReactNode} from 'react';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import type {PictureProps} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';

interface MessageProps {
  picture: ComponentType<PictureProps>;
  /** Of something that went wrong. */
  title?: string;
  children: ReactNode;
}

/** How a try to sign in ended, as a whole screen. */
export const Message = ({picture: Picture, title, children}: MessageProps) => (
  <KeyboardScreen style={{alignItems: 'center', justifyContent: 'center'}}>
    <Picture />
    {title ? (
      <Typography.Subheader role="heading" color={theme.color.red} style={{textAlign: 'center'}}>
        {title}
      </Typography.Subheader>
    ) : null}
    <Typography.BodyL style={{textAlign: 'center'}}>{children}</Typography.BodyL>
  </KeyboardScreen>
);
