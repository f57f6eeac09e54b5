import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '../../../common/Icon';
import {Text} from '../../../common/Text';
import {theme} from '../../../common/theme';
import {
  dayShortDateDisplay,
  isToday,
  timeDisplay,
  timeDurationDisplay,
  timeToFromDiffDisplay,
  type OrgMomenttz,
} from '../../../core/dates';
import {useCardMomenttz} from './time';

const {color, fontFamily, fontSizes, spacing} = theme;
const NO_BREAK = '\u00a0';

interface ScheduledBreakDisplayProps {
  /** In minutes. */
  breakDuration?: number | null;
  momenttz: OrgMomenttz;
  defaultColor: string;
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
  breakTimeStartModifiedAfterPublished?: boolean;
  breakTimeEndModifiedAfterPublished?: boolean;
  breakTimeModifiedAfterPublished?: boolean;
  fontSize?: number;
}

/** 60m (12:00-14:00). What was changed after the staff had seen it stands out. */
export const ScheduledBreakDisplay = ({
  breakDuration,
  momenttz,
  defaultColor,
  breakTimeStart,
  breakTimeEnd,
  breakTimeStartModifiedAfterPublished,
  breakTimeEndModifiedAfterPublished,
  breakTimeModifiedAfterPublished,
  fontSize = fontSizes.base,
}: ScheduledBreakDisplayProps) => {
  const marked = (isModified = false) => isModified && styles.modified;
  return (
    <View style={styles.break}>
      <Icon name="coffee" size={fontSize} color={defaultColor} />
      <Text style={{fontSize, color: defaultColor}}>
        <Text style={marked(breakTimeModifiedAfterPublished)}>{breakDuration ?? 0}m</Text>
        {breakDuration && breakTimeStart ? (
          <>
            {' ('}
            <Text style={marked(breakTimeStartModifiedAfterPublished)}>{timeDisplay(momenttz(breakTimeStart))}</Text>-
            <Text style={marked(breakTimeEndModifiedAfterPublished)}>
              {timeDisplay(breakTimeEnd ? momenttz(breakTimeEnd) : undefined)}
            </Text>
            )
          </>
        ) : null}
      </Text>
    </View>
  );
};

interface ShiftTimeDisplayProps {
  timeStart?: string | null;
  timeEnd?: string | null;
  breakMinutes?: number | null;
  breakTimeStart?: string | null;
  breakTimeEnd?: string | null;
}

/** (Today) 22:00 - 06:00(+1) | 8h, or with the day: Mon 4th Mar 22:00 - 06:00(+1) | 8h */
export const ShiftTimeDisplay = ({timeStart, timeEnd, breakMinutes, ...breakWindow}: ShiftTimeDisplayProps) => {
  const {t} = useTranslation();
  const momenttz = useCardMomenttz();
  if (!timeStart || !timeEnd) return null;
  const start = momenttz(timeStart);
  const time = timeToFromDiffDisplay(start, momenttz(timeEnd));
  return (
    <View>
      <Text style={styles.time}>
        {isToday(start, momenttz) ? t('(Today) {{time}}', {time}) : `${dayShortDateDisplay(start)} ${time}`}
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
  break: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  modified: {color: color.turquoise},
  time: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  length: {fontFamily: fontFamily.medium, fontSize: fontSizes.base, color: color.gray1},
});
