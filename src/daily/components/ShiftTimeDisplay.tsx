import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useIsToday} from '@/common/hooks/useIsToday';
import {ScheduledBreakDisplay} from '@/common/info/ScheduledBreakDisplay';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayShortDateDisplay, timeDurationDisplay, timeToFromDiffDisplay} from '@/core/dates';
import {useCardMomenttz} from './cardTime';

const {color, fontFamily, fontSizes} = theme;
const NO_BREAK = '\u00a0';

interface ShiftTimeDisplayProps {
  timeStart?: string | null;
  timeEnd?: string | null;
  breakMinutes?: number | null;
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
}

/** Shows "(Today) 22:00 - 06:00(+1) | 8h". On other days the date comes first: "Mon 4th Mar 22:00 - 06:00(+1) | 8h". */
export const ShiftTimeDisplay = ({timeStart, timeEnd, breakMinutes, ...breakWindow}: ShiftTimeDisplayProps) => {
  const {t} = useTranslation();
  const momenttz = useCardMomenttz();
  const isOfToday = useIsToday(timeStart, momenttz);
  if (!timeStart || !timeEnd) return null;
  const start = momenttz(timeStart);
  const time = timeToFromDiffDisplay(start, momenttz(timeEnd));
  return (
    <View>
      <Text style={styles.time}>
        {isOfToday ? t('(Today) {{time}}', {time}) : `${dayShortDateDisplay(start)} ${time}`}
        <Text style={styles.length}> | {timeDurationDisplay(timeStart, timeEnd).replace(' ', NO_BREAK)}</Text>
      </Text>
      {breakMinutes ? (
        <ScheduledBreakDisplay
          breakDuration={breakMinutes}
          momenttz={momenttz}
          defaultColor={theme.fontColors.secondary}
          {...breakWindow}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  time: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  length: {fontFamily: fontFamily.medium, fontSize: fontSizes.base, color: color.gray1},
});
