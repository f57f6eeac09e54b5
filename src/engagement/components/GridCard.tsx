import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

interface GridCardProps {
  onPress: () => void;
  isDisabled?: boolean;
  children: ReactNode;
}

/** One of two cards that share a row of the home screen. */
export const GridCard = ({onPress, isDisabled = false, children}: GridCardProps) => (
  <Touchable disabled={isDisabled} onPress={onPress} style={[styles.card, isDisabled && styles.disabled]}>
    {children}
    {isDisabled && <View style={styles.veil} />}
  </Touchable>
);

export const GridRow = ({children}: {children: ReactNode}) => <View style={styles.row}>{children}</View>;

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  card: {
    // half of the row, even without a second card
    width: '48%',
    alignItems: 'center',
    gap: spacing.tiny,
    paddingBottom: spacing.mini,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: color.gray3,
    backgroundColor: color.white,
  },
  disabled: {borderColor: color.gray2},
  veil: {...StyleSheet.absoluteFill, borderRadius: 7, backgroundColor: 'rgba(249,249,249,0.5)'},
});
