import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useDelayState} from '../hooks/useDelayState';

/** The longest time between the two taps of a double tap, in milliseconds. */
const DOUBLE_TAP = 300;

/**
 * Covers the screen for a moment after a modal has opened or closed. The second half of a double tap would otherwise
 * press whatever has appeared under the finger, and could clock somebody in.
 */
export const TapShield = () =>
  useDelayState(DOUBLE_TAP) ? null : (
    <View testID="TapShield" style={styles.shield} onStartShouldSetResponder={() => true} />
  );

/** Covers the screen when a modal has closed. It does nothing at the start of the app, so that the first touch counts. */
export const ClosingShield = ({isOpen}: {isOpen: boolean}) => {
  const [hasOpened, setHasOpened] = useState(isOpen);
  if (isOpen && !hasOpened) setHasOpened(true);
  return hasOpened && !isOpen ? <TapShield /> : null;
};

const styles = StyleSheet.create({shield: {...StyleSheet.absoluteFill, zIndex: 1}});
