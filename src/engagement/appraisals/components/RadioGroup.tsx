import {StyleSheet, View} from 'react-native';
import {RadioMark} from '@/common/forms/RadioMark';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';

export const RadioGroupDirection = {ROW: 'row', COLUMN: 'column'} as const;

interface RadioGroupProps {
  items: readonly {key: string; value: string; label: string}[];
  direction?: (typeof RadioGroupDirection)[keyof typeof RadioGroupDirection];
  value?: string;
  disabled?: boolean;
  onChange: (value: string) => void;
  accessibilityLabel?: string;
}

/** Lets the user choose one of several options, which are all in view. */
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
          <RadioMark isChosen={isChosen} disabled={disabled} />
          <Text style={isChosen && styles.chosen}>{label}</Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  group: {flexWrap: 'wrap', columnGap: theme.spacing.regular},
  choice: {flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44},
  chosen: {fontFamily: theme.fontFamily.bold},
});
