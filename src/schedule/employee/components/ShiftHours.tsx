/*
 * Prints a shift's clock times, its length and, if there is one, its break on a single line. A
 * break of 0, null or undefined drops the last part along with its bar.
 */
import {StyleSheet} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {timeDurationDisplay, timeToFromDiffDisplay} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';

interface ShiftHoursProps {
  timeStart?: string;
  timeEnd?: string;
  /** In minutes. */
  breakTime?: number | null;
}

/** 22:00 - 06:00(+1) | 8h | 60m */
export const ShiftHours = ({timeStart, timeEnd, breakTime}: ShiftHoursProps) => {
  // The clock times depend on the time zone, so they go through this converter. The duration below
  // takes the raw strings, as the time between two instants is the same in any zone.
  const momenttz = useTypedSelector(makeOrgMomenttz);
  return (
    <Text style={styles.hours}>
      {timeToFromDiffDisplay(momenttz(timeStart), momenttz(timeEnd))}
      <Text style={styles.bar}> | </Text>
      {timeDurationDisplay(timeStart, timeEnd)}
      {breakTime ? <Text style={styles.bar}> | {breakTime}m</Text> : null}
    </Text>
  );
};

const styles = StyleSheet.create({
  hours: {fontFamily: theme.fontFamily.bold},
  bar: {fontFamily: theme.fontFamily.medium, color: theme.color.gray1},
});
