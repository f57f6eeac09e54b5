import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {CheckMark} from '@/common/forms/CheckMark';
import {useHasPassed} from '@/common/hooks/useHasPassed';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {BaseWorkListItem} from '@/common/info/BaseWorkListItem';
import {BreakTime} from '@/common/info/BreakTime';
import {SectionWithRateLabel} from '@/common/labels/rateLabels';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {checkIsLockedTz, dateDiffDisplay, getTzDate, timeDisplay} from '@/core/dates';
import {nearestWholeNumber} from '@/core/values';
import type {ClockRecord} from '@/model/clockRecord';
import {ShiftRecordStatus} from '@/model/shiftRecord';
import type {WorkHours} from '@/model/workHours';
import {sltShouldShowRoundedTimesheetTime, sltTimesheetLockDate} from '@/store/profile/organisationDetailSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltAllSections} from '@/store/sections/sectionSelectors';
import {isOverride} from '@/store/timesheet/timecard/clockRecordSelectors';
import {HoursColumn} from './HoursColumn';

/** A clock event. With null the row shows a dash, with undefined nothing, since another time is shown instead. */
type ShownRecord = Pick<ClockRecord, 'time' | 'recordType'> | null | undefined;

const discrepancies: Partial<Record<ShiftRecordStatus, string>> = {
  LATE_AND_ECO: 'Late, Early Clock Out',
  LATE: 'Late',
  ECO: 'Early Clock Out',
};

interface ClockHistoryItemProps {
  title: string;
  subtitle?: ReactNode;
  sectionId?: string;
  scheduledStart: string;
  scheduledEnd?: string;
  clockIn?: ShownRecord;
  clockOut?: ShownRecord;
  /** Requested times that a manager has yet to decide on. */
  pendingClockInTime?: string | null;
  pendingClockOutTime?: string | null;
  /** Has the rounded times. */
  workHour?: WorkHours;
  /** In minutes. */
  breakDuration?: number | null;
  isBreakOverridden?: boolean;
  isBreakOngoing?: boolean;
  /** The hours worked on the shift. Missing until they are final. */
  hours?: number;
  status?: ShiftRecordStatus | null;
  /** The days off that the employee got for these hours. */
  offInLieuAutomationStatus?: string;
  pending?: boolean;
  isMissingClockOut?: boolean;
  acknowledged?: boolean;
  acknowledgeMode?: boolean;
  isAcknowledgeSelected?: boolean;
  onPress?: () => void;
}

/** A row with the attendance of one shift, or with a request about it. */
export const ClockHistoryItem = (properties: ClockHistoryItemProps) => {
  const {title, subtitle, sectionId = '', scheduledStart, scheduledEnd, onPress} = properties;
  const {pending, hours, acknowledged, acknowledgeMode, isAcknowledgeSelected} = properties;
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const lockDate = useTypedSelector(sltTimesheetLockDate);
  const sectionTag = useTypedSelector(sltAllSections)[sectionId]?.tag ?? '';
  const isLocked = checkIsLockedTz(lockDate, momenttz(scheduledStart));
  const isChecked = Boolean(isAcknowledgeSelected || acknowledged);
  const isOff = !useHasPassed(Date.parse(scheduledEnd ?? '')) || acknowledged;
  return (
    <BaseWorkListItem
      {...(acknowledgeMode && {accessibilityRole: 'checkbox', 'aria-checked': isChecked, 'aria-disabled': isOff})}
      look={isLocked ? 'locked' : (pending || properties.isMissingClockOut) && 'alert'}
      onClick={onPress}
      leftCorner={
        <SectionWithRateLabel
          sectionTag={sectionTag}
          sectionId={sectionId}
          dateKey={getTzDate(scheduledStart, momenttz)}
        />
      }
      left={
        <View style={styles.row}>
          <View style={styles.fill}>
            <Text style={styles.title}>{title}</Text>
            {subtitle}
          </View>
          {acknowledged && !acknowledgeMode && (
            <Icon name="check" size={20} color={color.turquoise} accessibilityLabel={t('Acknowledged')} />
          )}
        </View>
      }
      right={
        <>
          <HoursColumn duration={hours} />
          <Attendance {...properties} />
        </>
      }
      rightCorner={
        acknowledgeMode && (
          <View style={styles.mark}>
            <CheckMark isChecked={isChecked} color={isChecked && !isOff ? color.turquoise : color.gray3} />
          </View>
        )
      }
    />
  );
};

const Attendance = ({status, ...properties}: ClockHistoryItemProps) => {
  const {t} = useTranslation();
  const {breakDuration, isBreakOverridden, isBreakOngoing, offInLieuAutomationStatus} = properties;
  if (status === ShiftRecordStatus.ABSENT) return <Text style={styles.warning}>{t('Absent')}</Text>;
  const discrepancy = status && discrepancies[status];
  const number = nearestWholeNumber(breakDuration ?? 0);
  const breakText = t('{{number}} mins {{suffix}}', {number, count: number, suffix: isBreakOngoing ? t('in') : ''});
  return (
    <View style={styles.fill}>
      <Times {...properties} />
      {discrepancy ? <Text style={[styles.small, styles.warning]}>{t(discrepancy)}</Text> : null}
      {breakDuration ? (
        <BreakTime
          text={breakText.replace(/\s+/g, ' ').trim()}
          color={isBreakOverridden ? color.turquoise : color.gray1}
        />
      ) : null}
      {offInLieuAutomationStatus ? (
        <View style={styles.row}>
          <Icon name="settings" size={10} style={styles.plain} />
          <Text style={[styles.plain, styles.small]}>{offInLieuAutomationStatus}</Text>
        </View>
      ) : null}
    </View>
  );
};

const Times = ({clockIn, clockOut, pendingClockInTime, pendingClockOutTime, workHour}: ClockHistoryItemProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isRounded = useTypedSelector(sltShouldShowRoundedTimesheetTime);
  const {timeIn, timeOut} = (isRounded && workHour?.roundedClockInClockOutTimes) || {};
  const momentOf = (record: ShownRecord, rounded?: string | null) => {
    const time = record && (rounded ?? record.time);
    return time ? momenttz(time) : undefined;
  };
  const [start, end] = [momentOf(clockIn, timeIn), momentOf(clockOut, timeOut)];
  const styleOf = (record: ShownRecord) => (isOverride(record as ClockRecord | null) ? styles.override : styles.plain);
  return (
    <Text style={styles.plain}>
      {clockIn !== undefined && <Text style={styleOf(clockIn)}>{timeDisplay(start)}</Text>}
      {pendingClockInTime && <Text style={styles.warning}>{timeDisplay(momenttz(pendingClockInTime))}</Text>}
      {' - '}
      {clockOut !== undefined && <Text style={styleOf(clockOut)}>{timeDisplay(end)}</Text>}
      {pendingClockOutTime && <Text style={styles.warning}>{timeDisplay(momenttz(pendingClockOutTime))}</Text>}
      {start && end && <Text style={[styleOf(clockOut), styles.small]}>{dateDiffDisplay(start, end)}</Text>}
    </Text>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  fill: {flex: 1},
  mark: {width: 44, alignItems: 'center'},
  title: {fontFamily: fontFamily.semiBold, fontSize: 13},
  small: {fontSize: fontSizes.nano},
  plain: {fontSize: 13, color: color.gray1},
  override: {color: color.turquoise},
  warning: {color: color.red},
});
