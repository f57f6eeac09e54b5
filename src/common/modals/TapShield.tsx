import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {useDelayState} from '../hooks/useDelayState';

/** As long as the second half of a double tap may take, in milliseconds. */
const DOUBLE_TAP = 300;

/**
 * Covers the screen for a moment after a modal has opened or closed. Half of a double tap would fall on whatever comes
 * to lie under the finger: it could clock somebody in.
 */
export const TapShield = () =>
  useDelayState(DOUBLE_TAP) ? null : (
    <View testID="TapShield" style={styles.shield} onStartShouldSetResponder={() => true} />
  );

/** The same behind a root of modals, once one of them has closed. Nothing holds up the first touch after a start. */
export const ClosingShield = ({isOpen}: {isOpen: boolean}) => {
  const [hasOpened, setHasOpened] = useState(isOpen);
  if (isOpen && !hasOpened) setHasOpened(true);
  return hasOpened && !isOpen ? <TapShield /> : null;
};

const styles = StyleSheet.create({shield: {...StyleSheet.absoluteFill, zIndex: 1}});
