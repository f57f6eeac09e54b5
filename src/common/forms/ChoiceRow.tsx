import {StyleSheet} from 'react-native';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface ChoiceRowProps {
  text: string;
  isSelected: boolean;
  /** Draws the row as disabled. A press can still tell why. */
  isOff?: boolean;
  onPress: () => void;
}

/** One entry of a list from which the user chooses one. */
export const ChoiceRow = ({text, isSelected, isOff, onPress}: ChoiceRowProps) => {
  const color = isSelected ? theme.color.turquoise : isOff ? theme.color.gray2 : theme.color.gray1;
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={isSelected}
      aria-disabled={isOff}
      onPress={onPress}
      style={styles.row}
    >
      <Text style={[styles.text, {color}]}>{text}</Text>
      {isSelected && <Icon name="check" size={20} color={color} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: theme.color.gray4,
  },
  text: {flexShrink: 1},
});
