import {StyleSheet, View, type ViewProps} from 'react-native';

interface FlexStackProps extends ViewProps {
  isVertical?: boolean;
  between?: boolean;
  evenly?: boolean;
  center?: boolean;
  shouldStartFromEnd?: boolean;
  gap?: number;
}

/** A row as wide as its parent, or a column as high as its parent. The flags say how the children are spread. */
export const FlexStack = ({
  isVertical,
  between,
  evenly,
  center,
  shouldStartFromEnd,
  gap,
  style,
  ...others
}: FlexStackProps) => (
  <View
    style={[
      isVertical ? styles.column : styles.row,
      (between && styles.between) ||
        (evenly && styles.evenly) ||
        (center && styles.center) ||
        (shouldStartFromEnd && styles.end),
      center && styles.centred,
      gap !== undefined && {gap},
      style,
    ]}
    {...others}
  />
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', width: '100%'},
  column: {flexDirection: 'column', height: '100%'},
  between: {justifyContent: 'space-between'},
  evenly: {justifyContent: 'space-evenly'},
  center: {justifyContent: 'center'},
  end: {justifyContent: 'flex-end'},
  centred: {alignItems: 'center'},
});
