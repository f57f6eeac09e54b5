import {StyleSheet, View} from 'react-native';
import {SpecialRateLabel, SpecialRateLabelName} from '@/common/labels/rateLabels';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {longDayLongDateDisplay, momentFromDateKey, type DateKey} from '@/core/dates';
import type {WeekStatus} from '@/model/week';
import {getWeekColors} from './weekColors';

interface DayHeaderProps {
  dateKey: DateKey;
  sectionId: string;
  status?: WeekStatus;
}

/** The heading of a day: its date and its special rate. */
export const DayHeader = ({dateKey, sectionId, status}: DayHeaderProps) => (
  <View style={styles.band}>
    <Text role="heading" style={styles.day}>
      {longDayLongDateDisplay(momentFromDateKey(dateKey))}
    </Text>
    <SpecialRateLabel
      isShortForm
      dateKey={dateKey}
      sectionId={sectionId}
      style={{backgroundColor: getWeekColors(status).accentColor}}
    />
    <SpecialRateLabelName dateKey={dateKey} sectionId={sectionId} textStyle={styles.rate} />
  </View>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.micro,
    minHeight: 36,
    paddingHorizontal: spacing.mini,
    backgroundColor: color.gray5,
  },
  day: {flex: 1, fontFamily: fontFamily.semiBold},
  rate: {fontSize: fontSizes.milli, color: color.gray1},
});
