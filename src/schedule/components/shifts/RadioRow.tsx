/*
 * Puts a radio ring, drawn here from plain views, after whatever content the caller passes. The
 * row only reports taps, so keeping a single row selected is up to the parent.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '../../../common/theme';
import {Touchable} from '../../../common/Touchable';

interface RadioRowProps {
  /**
   * Read out by screen readers and not drawn.
   */
  label: string;
  /**
   * Colours the ring, adds the dot and sets the checked state for accessibility.
   */
  isSelected: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** One of several rows of which a single one is chosen. */
export const RadioRow = ({label, isSelected, onPress, children}: RadioRowProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isSelected}
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.content}>{children}</View>
    <View style={[styles.ring, isSelected && styles.chosen]}>{isSelected && <View style={styles.dot} />}</View>
  </Touchable>
);

const {color, spacing} = theme;
/**
 * The ring's border of 2 leaves 18 inside its 22, so the centred dot of 12 has a gap of 3 on each
 * side.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: spacing.mini},
  content: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.mini},
  ring: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 11,
    borderColor: color.gray3,
  },
  chosen: {borderColor: color.turquoise},
  dot: {width: 12, height: 12, borderRadius: 6, backgroundColor: color.turquoise},
});
