import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {checkIsLockedUtc} from '../../common/hooks/lockDate';
import {Text} from '../../common/Text';
import {theme} from '../../common/theme';
import {dateDiffDisplay, dayDateDisplayNoYear, momentFromDateKey, timeDisplay} from '../../core/dates';
import {useTypedSelector} from '../../core/storeAccess';
import type {EditAttendanceRequest} from '../../daily/state/editAttendance';
import type {DayOff} from '../../leave/state/dayOffs';
import {DayTypeLabel} from '../../leave/state/dayTypes';
import {sltDayOffAdjustmentGroupByBalanceId, sltDayOffTypeFromId} from '../../leave/state/leaveTypes';
import {sltTimesheetLockDate} from '../../profile/state/organisationDetailSelectors';
import type {ShiftSlot} from '../../store/entities/shiftSlots';
import type {WorkMoreRequest} from '../../store/entities/workMoreRequests';
import {sltClockRecords} from '../../store/selectors/clockRecords';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {getShiftRecordOfShiftSlot, sltShiftRecordById} from '../../store/selectors/shiftRecords';
import {getShiftByShiftId} from '../../store/selectors/shifts';
import {sltShiftSlotById} from '../../store/selectors/shiftSlots';
import {isAutoApproveShift} from '../../store/selectors/shiftUtilities';
import type {ClockRequest} from '../state/clockRequests';
import {getBreakDuration} from '../state/clockRequestSelectors';
import {getTimesheetTotalHours, type HourBreakdown} from '../state/hours';
import {getWorkHourForShiftRecord} from '../state/workHourSelectors';
import {BaseWorkListItem} from './BaseWorkListItem';
import {ClockHistoryItem} from './ClockHistoryItem';
import {HoursColumn} from './HoursColumn';

const PendingApproval = () => {
  const {t} = useTranslation();
  return <Text style={styles.pending}>{t('Pending Approval')}</Text>;
};

/** The planned times; those that were changed after the week was published stand out. */
const ScheduleLine = ({slot}: {slot: Partial<ShiftSlot>}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const shift = useTypedSelector(state => getShiftByShiftId(state, {shiftId: slot.shiftId ?? ''}));
  if (isAutoApproveShift(shift) || !slot.timeStart || !slot.timeEnd) return null;
  const [start, end] = [momenttz(slot.timeStart), momenttz(slot.timeEnd)];
  return (
    <Text style={styles.schedule}>
      <Text style={slot.timeStartModifiedAfterPublished && styles.changed}>{timeDisplay(start)}</Text>
      {' - '}
      <Text style={slot.timeEndModifiedAfterPublished && styles.changed}>
        {timeDisplay(end) + dateDiffDisplay(start, end)}
      </Text>
    </Text>
  );
};

/** What the rows about one shift record show alike. */
const useAttendance = (shiftRecordId: string) => {
  const record = useTypedSelector(state => sltShiftRecordById(state, {shiftRecordId}));
  const slot = useTypedSelector(state => sltShiftSlotById(state, {shiftSlotId: record.shiftSlotId ?? ''}));
  const workHour = useTypedSelector(state => getWorkHourForShiftRecord(state, {shiftRecordId}));
  const clockRecords = useTypedSelector(sltClockRecords);
  const isHeld = Boolean(record.id && slot.id);
  const row = {
    sectionId: slot.sectionId,
    scheduledStart: slot.timeStart ?? '',
    scheduledEnd: slot.timeEnd,
    workHour,
    breakDuration: record.breakDuration,
    isBreakOverridden: record.breakDurationOverride != null,
  };
  const clockIn = clockRecords[record.clockInId ?? ''] ?? null;
  const clockOut = clockRecords[record.clockOutId ?? ''] ?? null;
  return {isHeld, record, slot, row, clockIn, clockOut};
};

/** A clock-in without a shift, on which a manager has yet to decide. */
export const ClockRequestListItem = ({clockRequest}: {clockRequest: ClockRequest}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {ClockInRecord, ClockOutRecord = null, sectionId, createdAt} = clockRequest;
  const scheduledStart = ClockInRecord?.time ?? createdAt;
  return (
    <ClockHistoryItem
      pending
      title={dayDateDisplayNoYear(momenttz(scheduledStart))}
      subtitle={<PendingApproval />}
      sectionId={sectionId}
      scheduledStart={scheduledStart}
      clockIn={ClockInRecord ?? null}
      clockOut={ClockOutRecord}
      breakDuration={getBreakDuration(clockRequest)}
    />
  );
};

interface OpensTimecard {
  handleEditHistory: (shiftSlotId: string) => void;
}

/** Times that the employee wants corrected, in place of the recorded ones. */
export const EditAttendanceRequestListItem = ({
  editAttendanceRequest: {shiftRecordId, clockInTime, clockOutTime},
  handleEditHistory,
}: OpensTimecard & {editAttendanceRequest: EditAttendanceRequest}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {isHeld, slot, row, clockIn, clockOut} = useAttendance(shiftRecordId);
  if (!isHeld) return null;
  return (
    <ClockHistoryItem
      {...row}
      pending
      title={dayDateDisplayNoYear(momenttz(clockIn?.time ?? clockInTime))}
      subtitle={
        <>
          <ScheduleLine slot={slot} />
          <PendingApproval />
        </>
      }
      clockOut={clockOutTime ? undefined : clockOut}
      pendingClockInTime={clockInTime}
      pendingClockOutTime={clockOutTime}
      onPress={() => handleEditHistory(slot.id ?? '')}
    />
  );
};

/** A clock-out past the end of a shift, on which a manager has yet to decide. */
export const WorkMoreRequestListItem = ({workMoreRequest}: {workMoreRequest: WorkMoreRequest}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {isHeld, slot, row, clockIn} = useAttendance(workMoreRequest.shiftRecordId);
  if (!isHeld) return null;
  return (
    <ClockHistoryItem
      {...row}
      pending
      title={dayDateDisplayNoYear(momenttz(clockIn?.time ?? slot.timeStart))}
      subtitle={
        <>
          <ScheduleLine slot={slot} />
          <PendingApproval />
        </>
      }
      clockIn={clockIn}
      pendingClockOutTime={workMoreRequest.time}
    />
  );
};

interface ClockRecordListItemProps {
  shiftSlotId: string;
  /** The hours that count on this shift. */
  actualBreakdown?: HourBreakdown;
  acknowledgeMode?: boolean;
  isAcknowledgeSelected?: boolean;
  onPress?: () => void;
}

/** What was clocked on one shift. */
export const ClockRecordListItem = ({shiftSlotId, actualBreakdown, ...choice}: ClockRecordListItemProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const shiftRecordId = useTypedSelector(state => getShiftRecordOfShiftSlot(state, {shiftSlotId})?.id ?? '');
  const {isHeld, record, slot, row, clockIn, clockOut} = useAttendance(shiftRecordId);
  if (!isHeld) return null;
  const isOver = momenttz().isAfter(slot.timeEnd);
  return (
    <ClockHistoryItem
      {...row}
      {...choice}
      title={dayDateDisplayNoYear(momenttz(slot.timeStart))}
      subtitle={<ScheduleLine slot={slot} />}
      clockIn={clockIn}
      clockOut={clockOut}
      hours={getTimesheetTotalHours(actualBreakdown)}
      isBreakOngoing={record.breakOngoing}
      status={record.status}
      acknowledged={Boolean(record.acknowledgedAt)}
      isMissingClockOut={isOver && Boolean(clockIn?.time) && !clockOut?.time}
    />
  );
};

/** A day of leave. */
export const DayOffItem = ({dayOff, onPress}: {dayOff: DayOff; onPress: () => void}) => {
  const {t} = useTranslation();
  const {date, dayType, hours, typeId, dayOffAdjustmentBalanceId} = dayOff;
  const lockDate = useTypedSelector(sltTimesheetLockDate);
  const type = useTypedSelector(state => sltDayOffTypeFromId(state, {typeId}));
  const group = useTypedSelector(state =>
    sltDayOffAdjustmentGroupByBalanceId(state, {dayOffAdjustmentBalanceId: dayOffAdjustmentBalanceId ?? ''}),
  );
  return (
    <BaseWorkListItem
      look={checkIsLockedUtc(lockDate, date) && 'locked'}
      onClick={onPress}
      left={
        <>
          <Text style={styles.title}>{dayDateDisplayNoYear(momentFromDateKey(date))}</Text>
          <Text style={styles.schedule}>{t(DayTypeLabel[dayType])}</Text>
        </>
      }
      right={
        <>
          {typeof hours === 'number' && <HoursColumn duration={hours} />}
          <View style={styles.fill}>
            <Text numberOfLines={1}>{type?.name}</Text>
            {group?.reason ? <Text numberOfLines={1}>{group.reason}</Text> : null}
          </View>
        </>
      }
    />
  );
};

export const TimesheetEmptyState = () => {
  const {t} = useTranslation();
  return (
    <View style={styles.empty}>
      <Text>{t('No clock records found.')}</Text>
      <Text style={styles.hint}>{t('Clock in within the date range to view your personal records on this page.')}</Text>
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  fill: {flex: 1},
  title: {fontFamily: fontFamily.semiBold, fontSize: 13},
  schedule: {fontSize: fontSizes.milli, color: color.gray1},
  changed: {color: color.turquoise},
  pending: {fontSize: fontSizes.milli, color: color.red},
  empty: {alignItems: 'center', gap: spacing.tiny, padding: spacing.large},
  hint: {textAlign: 'center', color: color.gray2},
});
