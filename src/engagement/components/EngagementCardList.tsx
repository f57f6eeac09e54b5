import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';

interface EngagementCardListProps {
  isDisabled?: boolean;
  children: ReactNode;
}

/** The frame around one entry of a list. */
export const EngagementCardList = ({isDisabled = false, children}: EngagementCardListProps) => (
  <View style={[styles.card, isDisabled && styles.disabled]}>
    {children}
    {isDisabled && <View style={styles.veil} />}
  </View>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    minHeight: 48,
    padding: spacing.mini,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: color.gray3,
    backgroundColor: color.white,
  },
  disabled: {borderColor: color.gray4},
  veil: {...StyleSheet.absoluteFill, borderRadius: 7, backgroundColor: 'rgba(249,249,249,0.5)'},
});
