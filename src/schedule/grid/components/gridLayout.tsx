import {Children, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {theme} from '@/common/theme';

/** Lays out seven children, one for each day of the week, in columns of the same width. */
export const DayColumn = ({children}: {children: ReactNode}) => (
  <View style={styles.row}>
    {Children.map(children, child => (
      <View style={styles.column}>{child}</View>
    ))}
  </View>
);

/** Greys the locked days at the beginning of the week. */
export const LockedLayer = ({numOfLockedColumns}: {numOfLockedColumns: number}) => {
  const columns = Math.min(Math.max(numOfLockedColumns, 0), 7);
  return <View pointerEvents="none" style={[styles.locked, {width: `${(columns / 7) * 100}%`}]} />;
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  column: {flex: 1, minWidth: 0, gap: 2, paddingHorizontal: 1},
  locked: {position: 'absolute', top: 0, bottom: 0, left: 0, backgroundColor: theme.color.gray5},
});
