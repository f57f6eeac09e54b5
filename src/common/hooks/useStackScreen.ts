import {useNavigation} from '@react-navigation/native';
import type {ScreenName} from '@/store/navigation/routes';

/**
 * Each stack has its own name for a screen of `SharedRoutes`. Returns the name in the present stack, or undefined if the
 * stack does not have the screen.
 */
export const useStackScreen = <Name extends ScreenName>(names: readonly Name[]) => {
  const known: readonly string[] = useNavigation().getState()?.routeNames ?? [];
  return names.find(name => known.includes(name));
};
