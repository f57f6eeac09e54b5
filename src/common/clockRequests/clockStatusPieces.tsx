// The parts of a row about somebody's attendance.
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {dateDiff, timeDisplay} from '@/core/dates';
import {fractionDisplayFormatter} from '@/core/texts';
import {getInteger} from '@/core/values';
import type {ClockRecord} from '@/model/clockRecord';
import {ShiftRecordStatus} from '@/model/shiftRecord';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {isOverride} from '@/store/timesheet/timecard/clockRecordSelectors';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {BreakTime} from '../info/BreakTime';
import {STATUS_BADGE_HEIGHT, STATUS_BADGE_WIDTH} from '../styleConstants';
import {Text} from '../Text';
import {theme} from '../theme';

interface Clocked {
  status?: ShiftRecordStatus | null;
  clockIn?: ClockRecord | null;
  clockOut?: ClockRecord | null;
}

const {red, turquoise, gray1, gray2, white} = theme.color;

const getSlotStatusText = ({status, onBreak, clockIn, clockOut}: Clocked & {onBreak: boolean}) => {
  if (!clockIn) return '-';
  // a manager may have clocked out somebody whose break was never ended
  if (clockOut) return 'Out';
  if (onBreak) return 'Break';
  return status === ShiftRecordStatus.LATE ? 'Late' : 'In';
};
const statusInks: Readonly<Record<string, string>> = {Late: red, In: turquoise};

export const ClockStatusLabel = (clocked: Clocked & {onBreak: boolean}) => {
  const {t} = useTranslation();
  const text = getSlotStatusText(clocked);
  return <Text style={[styles.status, {color: statusInks[text] ?? gray2}]}>{t(text)}</Text>;
};

/** Shows when somebody clocked in and out, like "22:00 - 06:30 (+1)". */
export const ClockTiming = ({
  status,
  clockIn,
  clockOut,
  workMoreRequestTime,
}: Clocked & {workMoreRequestTime?: string | null}) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  if (!clockIn?.time) {
    const isAbsent = status === ShiftRecordStatus.ABSENT;
    return <Text style={isAbsent ? styles.status : styles.time}>{isAbsent ? t('Absent') : '-'}</Text>;
  }
  const start = momenttz(clockIn.time);
  const endTime = workMoreRequestTime ?? clockOut?.time;
  const end = endTime ? momenttz(endTime) : undefined;
  const days = end ? dateDiff(start, end) : 0;
  const inkOf = (record?: ClockRecord | null) => (isOverride(record) ? turquoise : gray1);
  return (
    <Text style={styles.time}>
      <Text style={{color: inkOf(clockIn)}}>{timeDisplay(start)}</Text>
      {' - '}
      <Text style={{color: workMoreRequestTime ? red : inkOf(clockOut)}}>
        {end ? timeDisplay(end) + (days > 0 ? ` (+${days})` : '') : t('now')}
      </Text>
    </Text>
  );
};

interface BreakDurationProps {
  /** All in minutes. */
  clockedBreakDuration?: number | null;
  scheduledBreakDuration?: number | null;
  breakDurationOverride?: number | null;
}
/** Shows the break that was taken and the one that was planned, like "45 / 30m". */
export const BreakDuration = ({
  clockedBreakDuration,
  scheduledBreakDuration,
  breakDurationOverride,
}: BreakDurationProps) => {
  const [clocked, scheduled] = [clockedBreakDuration ?? 0, scheduledBreakDuration ?? 0];
  const isOver = clocked > scheduled;
  const ink = isOver ? red : breakDurationOverride == null ? gray2 : turquoise;
  const minutes = getInteger(breakDurationOverride ?? clocked);
  const text = `${fractionDisplayFormatter(minutes, getInteger(scheduled), '/', true)}m`;
  return (
    <BreakTime text={text} color={isOver ? red : gray2}>
      <Text style={{color: ink}}>{text}</Text>
    </BreakTime>
  );
};

/** The tag of an outlet, for above an avatar. */
export const SectionBadge = ({sectionTag}: {sectionTag: string}) => (
  <View style={styles.badge}>
    <Text style={[styles.tag, sectionTag.length > 3 && styles.longTag]}>{sectionTag}</Text>
  </View>
);

const {fontFamily} = theme;
const styles = StyleSheet.create({
  status: {fontSize: 12, color: gray2},
  time: {fontSize: 10, color: gray1},
  badge: {
    zIndex: 1,
    width: STATUS_BADGE_WIDTH,
    height: STATUS_BADGE_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: gray1,
    backgroundColor: white,
  },
  tag: {fontFamily: fontFamily.semiBold, fontSize: 12, lineHeight: 14, color: gray1},
  longTag: {fontSize: 9},
});
