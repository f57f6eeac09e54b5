/*
 * Shows one day's break as an editable number of minutes. The field keeps its own copy of the
 * text, and each edit goes both into that copy and, unparsed, to the parent.
 */
import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {FramedInput} from '@/common/forms/FramedInput';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {Day} from '@/model/shiftRules';
import {getDayShortName} from './dailyShifts';

interface DailyShiftBreakTimeFieldProps {
  day: Day;
  value?: number | string;
  onChange: (day: Day, field: 'breakDuration', text: string) => void;
  disabled: boolean;
}

export const DailyShiftBreakTimeField = ({day, value, onChange, disabled}: DailyShiftBreakTimeFieldProps) => {
  const {t} = useTranslation();
  // Read on the first render only, so a later `value` doesn't replace what is in the field.
  // Fractions are cut off, and zero, undefined or unreadable text leaves the field empty: 45.5
  // shows "45", 0 shows nothing.
  const [text, setText] = useState(() => String(Math.trunc(Number(value ?? 0)) || ''));
  const change = (typed: string) => {
    setText(typed);
    onChange(day, 'breakDuration', typed);
  };
  return (
    <View style={styles.field}>
      <FramedInput
        inputMode="numeric"
        value={text}
        onChangeText={change}
        editable={!disabled}
        accessibilityLabel={`${getDayShortName(day)} ${t('Break')}`}
        style={styles.frame}
        textStyle={styles.text}
      />
      <Typography.BodyS>{t('min')}</Typography.BodyS>
    </View>
  );
};

const {fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  field: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  frame: {flex: 1, paddingHorizontal: spacing.micro},
  text: {minHeight: 42, textAlign: 'center', fontSize: fontSizes.base},
});
