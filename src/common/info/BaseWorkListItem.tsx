import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {OFF_GREY} from '../styleConstants';
import {theme} from '../theme';
import {Touchable, type TouchableProps} from '../Touchable';

interface BaseWorkListItemProps extends Pick<TouchableProps, 'accessibilityRole' | 'aria-checked' | 'aria-disabled'> {
  leftCorner?: ReactNode;
  left?: ReactNode;
  right?: ReactNode;
  rightCorner?: ReactNode;
  /** A locked row can't be changed any more. An alert waits for a decision. */
  look?: 'locked' | 'alert' | false;
  /** Missing when a press does nothing. */
  onClick?: () => void;
}

/** The layout of every row of a timesheet. */
export const BaseWorkListItem = ({
  leftCorner,
  left,
  right,
  rightCorner,
  look,
  onClick,
  ...others
}: BaseWorkListItemProps) => (
  <Touchable disabled={!onClick} onPress={onClick} style={[styles.row, look && styles[look]]} {...others}>
    <View style={styles.leftCorner}>{leftCorner}</View>
    <View style={styles.left}>{left}</View>
    <View style={styles.divider} />
    <View style={styles.right}>{right}</View>
    {rightCorner}
  </Touchable>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    paddingVertical: spacing.micro,
    borderBottomWidth: 2,
    borderColor: OFF_GREY,
  },
  locked: {backgroundColor: color.gray5},
  alert: {backgroundColor: color.red2},
  // in line with the names above the rows, with room for the mark at the end of a section's tag
  leftCorner: {width: 76, paddingLeft: spacing.mini, paddingRight: spacing.micro},
  left: {flex: 4},
  divider: {width: 2, height: 40, marginHorizontal: spacing.tiny, backgroundColor: OFF_GREY},
  right: {flex: 5, flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
});
