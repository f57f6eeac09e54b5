import type {ComponentType} from 'react';
import type {HeaderLook} from '@/common/header/StackHeader';
import type {ScreenName} from '@/store/navigation/routes';

/** A screen and its header. The screen itself adds buttons, and titles that depend on data, through `useHeader`. */
export interface ScreenEntry extends HeaderLook {
  component: ComponentType;
  /** Replaces the standard header. With null the screen has no header. */
  Header?: ComponentType | null;
  /** False turns off going back by a swipe. */
  gestureEnabled?: false;
}

export type ScreenTable = {readonly [Name in ScreenName]?: ScreenEntry};
