/*
 * Lays out any content with a radio mark after it; the row keeps no state, so the parent decides
 * which row is selected.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {RadioMark} from '@/common/forms/RadioMark';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

interface RadioRowProps {
  /**
   * Goes to screen readers only; the visible text must come from children.
   */
  label: string;
  /**
   * Drives both the mark and the checked state for accessibility.
   */
  isSelected: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A row with a radio button. */
export const RadioRow = ({label, isSelected, onPress, children}: RadioRowProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isSelected}
    accessibilityLabel={label}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.content}>{children}</View>
    <RadioMark isChosen={isSelected} />
  </Touchable>
);

const {spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 48, gap: spacing.mini},
  content: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.mini},
});
