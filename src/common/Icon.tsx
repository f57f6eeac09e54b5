import Feather from '@expo/vector-icons/Feather';
import type {ComponentProps} from 'react';
import {getPlatform} from '../platform/platform';

export type IconName = ComponentProps<typeof Feather>['name'];
export type IconProps = ComponentProps<typeof Feather>;

/** A line icon, by its name. */
export const Icon = ({size = getPlatform() === 'ios' ? 30 : 28, ...others}: IconProps) => (
  <Feather size={size} {...others} />
);
