import {StyleSheet} from 'react-native';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

interface TimecardResetButtonProps {
  text: string;
  /** Draws the text in the colour of a warning, for something that can't be undone. */
  isWarning?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** The small button beside the main button of a timecard. */
export const TimecardResetButton = ({text, isWarning, disabled, onPress}: TimecardResetButtonProps) => (
  <Touchable disabled={disabled} hitSlop={7} onPress={onPress} style={styles.button}>
    <Text style={[isWarning && styles.warning, disabled && styles.disabled]}>{text}</Text>
  </Touchable>
);

const {color, spacing} = theme;
const styles = StyleSheet.create({
  button: {
    minHeight: 30,
    justifyContent: 'center',
    paddingHorizontal: spacing.mini,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.gray3,
    backgroundColor: color.white,
  },
  warning: {color: color.red},
  disabled: {color: color.gray2},
});
