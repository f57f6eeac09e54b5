import {StyleSheet, View} from 'react-native';
import {Text} from '../../../common/Text';
import {theme} from '../../../common/theme';
import {Touchable} from '../../../common/Touchable';

export const RadioGroupDirection = {ROW: 'row', COLUMN: 'column'} as const;

interface RadioGroupProps {
  items: readonly {key: string; value: string; label: string}[];
  direction?: (typeof RadioGroupDirection)[keyof typeof RadioGroupDirection];
  value?: string;
  disabled?: boolean;
  onChange: (value: string) => void;
  accessibilityLabel?: string;
}

/** A choice of which all options are seen. */
export const RadioGroup = ({
  items,
  direction = RadioGroupDirection.COLUMN,
  value: chosen,
  disabled,
  onChange,
  accessibilityLabel,
}: RadioGroupProps) => (
  <View role="radiogroup" aria-label={accessibilityLabel} style={[styles.group, {flexDirection: direction}]}>
    {items.map(({key, value, label}) => {
      const isChosen = value === chosen;
      const ring = disabled ? color.gray1 : color.turquoise;
      return (
        <Touchable
          key={key}
          accessibilityRole="radio"
          aria-checked={isChosen}
          accessibilityLabel={label}
          disabled={disabled}
          onPress={() => onChange(value)}
          style={styles.choice}
        >
          <View style={[styles.ring, isChosen && {borderColor: ring}]}>
            {isChosen && <View style={[styles.dot, {backgroundColor: ring}]} />}
          </View>
          <Text style={isChosen && styles.chosen}>{label}</Text>
        </Touchable>
      );
    })}
  </View>
);

const {color, fontFamily} = theme;
const styles = StyleSheet.create({
  group: {flexWrap: 'wrap', columnGap: theme.spacing.regular},
  choice: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44},
  ring: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 14,
    borderColor: color.gray3,
  },
  dot: {width: 16, height: 16, borderRadius: 8},
  chosen: {fontFamily: fontFamily.bold},
});
