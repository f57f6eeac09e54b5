/*
 * Draws a date key as a round checkbox with a very short day name. Ticking is left to the parent,
 * which passes the state in and gets the taps back.
 */
import {StyleSheet} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {dayLongDisplay, dayShortestDisplay, momentFromDateKey, type DateKey} from '@/core/dates';
import {getLocale} from '@/core/i18n';

interface SingleWeekdaySelectProps {
  day: DateKey;
  selected: boolean;
  /** The day can't be ticked, or its tick can't be removed. */
  disabled: boolean;
  onPress: () => void;
  testID?: string;
}

/** One day of a week, as a round box to tick. */
export const SingleWeekdaySelect = ({day, selected, disabled, onPress, testID}: SingleWeekdaySelectProps) => {
  const date = momentFromDateKey(day);
  // Under an English locale only the first character is shown, so "Tu" becomes "T"; other locales
  // keep the whole short form. As Tuesday and Thursday then look alike, screen readers get the
  // long name.
  const shortest = dayShortestDisplay(date);
  // The 36 point box with a hitSlop of 4 on each side gives a touch area of 44 points. A day that
  // is both selected and disabled keeps its fill, faded.
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      accessibilityLabel={dayLongDisplay(date)}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      testID={testID}
      style={[styles.day, selected && styles.selected, disabled && styles.disabled]}
    >
      <Text style={[styles.letter, selected && styles.selectedLetter]}>
        {getLocale().startsWith('en') ? shortest.charAt(0) : shortest}
      </Text>
    </Touchable>
  );
};

const {color, fontFamily} = theme;
/**
 * A radius of 18 is half the width, which makes the box a circle.
 */
const styles = StyleSheet.create({
  day: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 18,
    borderColor: color.gray3,
    backgroundColor: color.white,
  },
  selected: {borderColor: color.turquoise, backgroundColor: color.turquoise},
  disabled: {opacity: 0.3},
  letter: {fontFamily: fontFamily.semiBold},
  selectedLetter: {color: color.white},
});
