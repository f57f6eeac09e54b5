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

const styles = StyleSheet.create({shield: {...StyleSheet.absoluteFill, zIndex: 1}});
