import type {NavigationState} from '@react-navigation/native';
import {useState, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {useDelayState} from '../hooks/useDelayState';

/** The longest time between the two taps of a double tap, in milliseconds. */
const DOUBLE_TAP = 400;

/**
 * Covers the screen for a moment after a modal or another screen has opened or closed. The second half of a double tap
 * would otherwise press whatever has appeared under the finger, and could clock somebody in.
 */
export const TapShield = () =>
  useDelayState(DOUBLE_TAP) ? null : (
    <View testID="TapShield" style={styles.shield} onStartShouldSetResponder={() => true} />
  );

/** Covers the screen whenever something else is shown. It does nothing at the start, so that the first touch counts. */
export const ChangeShield = ({shown}: {shown: string | boolean | undefined}) => {
  const [first] = useState(shown);
  const [hasChanged, setHasChanged] = useState(false);
  if (shown !== first && !hasChanged) setHasChanged(true);
  return hasChanged && <TapShield key={String(shown)} />;
};

type Screens = Pick<NavigationState, 'index' | 'routes'>;
/** A tab counts as one screen with the first one of its stack. */
const shownScreen = ({index, routes}: Screens): string | undefined => {
  const {key, state} = routes[index] ?? {};
  return state?.index ? shownScreen(state as Screens) : key;
};

/** The `layout` of every navigator. */
export const shieldScreens = ({state, children}: {state: Screens; children: ReactNode}) => (
  <>
    {children}
    <ChangeShield shown={shownScreen(state)} />
  </>
);

const styles = StyleSheet.create({shield: {...StyleSheet.absoluteFill, zIndex: 1}});
