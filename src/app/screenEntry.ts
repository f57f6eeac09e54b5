import type {ComponentType} from 'react';
import type {HeaderLook} from '@/common/header/StackHeader';
import type {ScreenName} from '@/store/navigation/routes';

/** One screen, and what its header shows. What only the screen knows, such as its buttons, it sets through `useHeader`. */
export interface ScreenEntry extends HeaderLook {
  component: ComponentType;
  /** In place of the standard header; null for none. */
  Header?: ComponentType | null;
  /** Whether a swipe leads back, where the phone knows that. */
  gestureEnabled?: false;
}

export type ScreenTable = {readonly [Name in ScreenName]?: ScreenEntry};
