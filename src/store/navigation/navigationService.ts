import {
  StackActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import {onBackPress} from '@/platform/backButton';

/** The container of the app's whole screen tree. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

const whenReady =
  <Arguments extends unknown[]>(work: (...values: Arguments) => void) =>
  (...values: Arguments) => {
    if (navigationRef.isReady()) work(...values);
  };

type AnyState = NavigationState | PartialState<NavigationState>;
/** The screens of the stack that the user is in. */
const findShownStack = (state: AnyState | undefined): readonly {key?: string}[] => {
  const inner = state?.routes[state.index ?? 0]?.state;
  return inner ? findShownStack(inner) : (state?.routes ?? []);
};

/** Moves between screens from code that is none. Does nothing until the container is on the screen. */
export const navigationService = {
  /** Goes back to a screen that lies further down the stack, in place of opening it twice. */
  navigate: whenReady((name: string, params?: object) => navigationRef.navigate(name, params, {pop: true})),
  reset: whenReady((state: AnyState) => navigationRef.reset(state)),
  /** Gives what navigates once the service has answered, unless the user has opened another screen meanwhile. */
  fromHere: () => {
    const open = findShownStack(navigationRef.isReady() ? navigationRef.getRootState() : undefined);
    return (name: string, params?: object) => {
      const isWaiting = open.some(({key}) => key === navigationService.getCurrentRoute()?.key);
      if (isWaiting) navigationService.navigate(name, params);
    };
  },
  replace: whenReady((name: string, params?: object) => navigationRef.dispatch(StackActions.replace(name, params))),
  dispatch: whenReady((action: NavigationAction) => navigationRef.dispatch(action)),
  goBack: whenReady(() => {
    if (navigationRef.canGoBack()) navigationRef.goBack();
  }),
  getCurrentRoute: () => (navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined),
};

// On phones the container does this itself; nobody does for the back key of the browser's phone.
onBackPress(() => {
  const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
  if (canGoBack) navigationRef.goBack();
  return canGoBack;
});
