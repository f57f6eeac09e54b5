import {StyleSheet} from 'react-native';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface FilterChipProps {
  filterContent: string;
  /** Whether the filter is in use. */
  active: boolean;
  onPress: () => void;
  /** Adds an arrow: a press opens a list to choose from. */
  hasSelector?: boolean;
  /** Adds a cross: a press clears a filter. */
  hasCross?: boolean;
}

/** One criterion of a filter bar. */
export const FilterChip = ({filterContent, active, onPress, hasSelector, hasCross}: FilterChipProps) => {
  const color = active ? theme.color.navy : theme.color.gray1;
  return (
    <Touchable aria-selected={active} hitSlop={6} onPress={onPress} style={[styles.chip, active && styles.active]}>
      <Text style={[styles.text, {color}]}>{filterContent}</Text>
      {hasSelector && <Icon name="chevron-down" size={16} color={color} />}
      {hasCross && <Icon name="x" size={16} color={color} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.spacing.micro,
    minHeight: 32,
    paddingHorizontal: theme.spacing.mini,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: theme.color.gray2,
  },
  active: {borderColor: theme.color.yellow, backgroundColor: theme.color.yellow},
  text: {fontFamily: theme.fontFamily.semiBold, fontSize: theme.fontSizes.milli},
});
