import type {StackNavigationOptions} from '@react-navigation/stack';
import {useTranslation} from 'react-i18next';
import {BaseHeader, type BaseHeaderProps} from './BaseHeader';

/** What the table of screens says of a screen's header. The title is in English: it is translated when shown. */
export type HeaderLook = Pick<
  BaseHeaderProps,
  'title' | 'titleEllipsizeMode' | 'backButtonPresent' | 'closeButtonPresent' | 'hasTabs' | 'bottomBorder' | 'testID'
>;

interface StackHeaderProps {
  look: HeaderLook;
  /** What the screen itself has set through `useHeader`. */
  options: StackNavigationOptions;
}

/** The header of all stacks. */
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
