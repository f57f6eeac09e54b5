/*
 * Draws a period label between two arrows. It keeps no state: the arrows only call their handlers,
 * and the label changes when the caller passes a new one. Pressing the label can open a picker if
 * the caller supplies a handler for that.
 */
import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {Icon} from '../Icon';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

const {color, fontFamily, iconSizes, spacing} = theme;

/** Exported for screens that draw a date row of their own. */
export const datePickerStyles = StyleSheet.create({
  flexCenter: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: spacing.tiny},
  flexCenterNoPadding: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  borderRight: {borderRightWidth: 1, borderColor: color.gray4},
  dateLeavePickerContainer: {flexDirection: 'row', minHeight: 38, borderBottomWidth: 1, borderColor: color.gray4},
  chevronIcon: {fontSize: 20, color: color.gray3},
  chevronLeft: {minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  chevronRight: {minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center'},
  calendarIcon: {marginRight: spacing.tiny, fontSize: iconSizes.small, color: color.navy},
  datePickerText: {flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: 15, color: color.navy},
});

interface DatePickerProps {
  /** The shown period. The caller keeps it. */
  dateLabel: string;
  handleDecreaseDate: () => void;
  handleIncreaseDate: () => void;
  /**
   * Without it the label is disabled and only the arrows respond.
   */
  showDateRangePicker?: () => void;
  /**
   * Takes the place of `style.flexCenter` instead of adding to it, so a caller who wants both
   * passes an array.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Replaces the default sheet as a whole, without merging, so it has to supply each of the styles
   * used below.
   */
  style?: typeof datePickerStyles;
}

/** Shows a period between two arrows, which lead to the one before and the one after. */
export const DatePicker = ({
  dateLabel,
  handleDecreaseDate,
  handleIncreaseDate,
  showDateRangePicker,
  style = datePickerStyles,
  containerStyle = style.flexCenter,
}: DatePickerProps) => {
  const {t} = useTranslation();
  // '04/03/24 - 10/03/24' gives two texts, the first of which keeps the dash, while '2024' leaves
  // `last` undefined and gives one. The separator needs a space on both sides; a bare hyphen does
  // not split the label.
  const [first, last] = dateLabel.split(' - ');
  return (
    <View style={containerStyle}>
      <Touchable accessibilityLabel={t('Previous')} onPress={handleDecreaseDate} style={style.chevronLeft}>
        <Icon name="chevron-left" style={style.chevronIcon} />
      </Touchable>
      <Touchable
        disabled={!showDateRangePicker}
        onPress={showDateRangePicker}
        style={[style.flexCenterNoPadding, styles.label]}
      >
        <Icon name="calendar" style={style.calendarIcon} />
        <View style={styles.period}>
          <Text style={style.datePickerText}>{last ? `${first} -` : first}</Text>
          {last && <Text style={style.datePickerText}>{last}</Text>}
        </View>
      </Touchable>
      <Touchable accessibilityLabel={t('Next')} onPress={handleIncreaseDate} style={style.chevronRight}>
        <Icon name="chevron-right" style={style.chevronIcon} />
      </Touchable>
    </View>
  );
};

/**
 * Shrinking lets a long label give way, while the arrows keep their minimum width.
 */
const styles = StyleSheet.create({
  label: {flexShrink: 1, minHeight: 44},
  // a period that needs two lines has a day on each
  period: {flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, columnGap: spacing.micro},
});
