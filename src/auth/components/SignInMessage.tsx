import type {ComponentType, ReactNode} from 'react';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import type {PictureProps} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';

interface SignInMessageProps {
  picture: ComponentType<PictureProps>;
  /** Says in red what went wrong. */
  title?: string;
  children: ReactNode;
}

/** Fills the screen with a picture and a text that tell how an attempt to sign in has gone. */
export const SignInMessage = ({picture: Picture, title, children}: SignInMessageProps) => (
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
