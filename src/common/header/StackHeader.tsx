import type {StackNavigationOptions} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {BaseHeader, type BaseHeaderProps} from './BaseHeader';

/** The part of a header that is the same every time its screen is opened. The title is in English: it is translated here. */
export type HeaderLook = Pick<
  BaseHeaderProps,
  'title' | 'titleEllipsizeMode' | 'backButtonPresent' | 'closeButtonPresent' | 'hasTabs' | 'bottomBorder' | 'testID'
>;

interface StackHeaderProps {
  look: HeaderLook;
  /** The screen sets these through `useHeader`. */
  options: StackNavigationOptions;
}

/** The header that every screen gets, unless it has its own. */
export const StackHeader = ({look, options}: StackHeaderProps) => {
  const {t} = useTranslation();
  return (
    <BaseHeader
      backButtonPresent={!look.closeButtonPresent}
      {...look}
      title={options.title ?? (look.title && t(look.title))}
      headerLeft={options.headerLeft?.({})}
      headerRight={options.headerRight?.({})}
    />
  );
};
