import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Field} from '@/common/forms/Field';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {SHIFT_COLOR} from '@/model/shift';

const names = {
  [SHIFT_COLOR.LAVENDAR]: 'Lavender',
  [SHIFT_COLOR.CORNFLOWER]: 'Blue',
  [SHIFT_COLOR.SAIL]: 'Light blue',
  [SHIFT_COLOR.WATERLEAF]: 'Turquoise',
  [SHIFT_COLOR.MINT]: 'Mint',
  [SHIFT_COLOR.ORANGE]: 'Orange',
  [SHIFT_COLOR.ORCHID]: 'Terracotta',
  [SHIFT_COLOR.CUPID]: 'Pink',
  [SHIFT_COLOR.PEACH]: 'Peach',
  [SHIFT_COLOR.SAND]: 'Yellow',
} as const;

interface ColorPickerProps {
  value: string | null;
  /** Gets null when the chosen colour is tapped again. */
  onChange: (field: 'color', color: string | null) => void;
}

/** Chooses the colour of a shift. */
export const ColorPicker = ({value, onChange}: ColorPickerProps) => {
  const {t} = useTranslation();
  return (
    <Field title={t('COLOUR')}>
      <View role="radiogroup" style={styles.row}>
        {Object.entries(names).map(([color, name]) => (
          <Touchable
            key={color}
            accessibilityRole="radio"
            aria-checked={color === value}
            accessibilityLabel={t(name)}
            hitSlop={6}
            onPress={() => onChange('color', color === value ? null : color)}
            testID={`ColorItem-${color}`}
            style={[styles.swatch, {backgroundColor: `#${color}`}]}
          >
            {color === value && <Icon name="check" size={24} color={theme.color.white} />}
          </Touchable>
        ))}
      </View>
    </Field>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: theme.spacing.small},
  swatch: {width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 8},
});
