import {useNavigationState} from '@react-navigation/native';

/** A timecard is opened from several stacks, and each has its own name for what leads on: gives that of the present one. */
export const useStackScreen = (names: readonly string[]) =>
  useNavigationState(({routeNames}) => names.find(name => (routeNames as readonly string[]).includes(name)));
