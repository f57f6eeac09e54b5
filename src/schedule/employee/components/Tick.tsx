/*
 * Shows either a check box or, once the answer is final, a mark that can't be pressed.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {CheckBox} from '@/common/forms/CheckBox';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';

interface TickProps {
  /** Read out by a screen reader. */
  label: string;
  /** The answer is final: shows a mark in place of the box. */
  isDone: boolean;
  isChecked: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * With isDone set, isChecked, disabled and onPress have no effect. The mark is a single accessible
 * element that adds the state to the label, such as "09:00 - 11:00, Confirmed" in English, because
 * the icon alone carries no text.
 */
export const Tick = ({label, isDone, isChecked, disabled, onPress}: TickProps) => {
  const {t} = useTranslation();
  return isDone ? (
    <View accessible accessibilityLabel={`${label}, ${t('Confirmed')}`} style={styles.mark}>
      <Icon name="check" size={24} color={theme.color.turquoise} />
    </View>
  ) : (
    <CheckBox checked={isChecked} disabled={disabled} onPress={onPress} accessibilityLabel={label} style={styles.box} />
  );
};

/**
 * The mark centres its 24-point icon in a 44-point square, which leaves 10 points on each side.
 */
const styles = StyleSheet.create({
  mark: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
  box: {justifyContent: 'center'},
});
