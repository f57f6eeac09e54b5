import {useNavigation} from '@react-navigation/native';
import type {ScreenName} from '@/store/navigation/routes';

/** Stacks have names of their own for the screens of `SharedRoutes`. Returns that of the present stack, if it has one. */
export const useStackScreen = <Name extends ScreenName>(names: readonly Name[]) => {
  const known: readonly string[] = useNavigation().getState()?.routeNames ?? [];
  return names.find(name => known.includes(name));
};
