import {StyleSheet, View} from 'react-native';
import type {ClockRecord} from '@/model/clockRecord';
import type {ClockRequest} from '@/model/clockRequest';
import type {ShiftRecord} from '@/model/shiftRecord';
import {getBreakDuration} from '@/store/timesheet/requests/clockRequestSelectors';
import {sltPendingWorkMoreRequestByShiftRecordId} from '@/store/timesheet/requests/workMoreRequestSelectors';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {theme} from '../theme';
import {BreakDuration, ClockStatusLabel, ClockTiming} from './clockStatusPieces';

interface ClockStatusProps {
  /** Pass either a shift record or a clock request. */
  shiftRecord?: ShiftRecord;
  clockRequest?: ClockRequest;
  clockIn?: ClockRecord | null;
  clockOut?: ClockRecord | null;
  /** In minutes. */
  scheduledBreakDuration?: number | null;
}

/** A record without a time counts as missing: a manager's correction took the time away. */
const withTime = (record?: ClockRecord | null) => (record?.time ? record : undefined);

/** Tells whether somebody is at work, when they clocked in and out, and how long their break has been. */
export const ClockStatus = ({shiftRecord, clockRequest, scheduledBreakDuration, ...records}: ClockStatusProps) => {
  const [clockIn, clockOut] = [withTime(records.clockIn), withTime(records.clockOut)];
  const workMore = useTypedCachedSelector(sltPendingWorkMoreRequestByShiftRecordId, {shiftRecordId: shiftRecord?.id});
  const clocked = {status: shiftRecord?.status, clockIn, clockOut};
  const onBreak = clockRequest
    ? Boolean(clockRequest.BreakRecords?.some(({timeEnd}) => !timeEnd))
    : Boolean(shiftRecord?.breakOngoing);
  return (
    <View style={styles.row}>
      <View style={styles.label}>
        <ClockStatusLabel {...clocked} onBreak={onBreak} />
      </View>
      <View style={styles.times}>
        <ClockTiming {...clocked} workMoreRequestTime={workMore?.time} />
        {clockRequest && <BreakDuration clockedBreakDuration={getBreakDuration(clockRequest)} />}
        {shiftRecord && clockIn && <BreakDuration {...shiftRecord} scheduledBreakDuration={scheduledBreakDuration} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // where both don't fit side by side, the times stand below the label
  row: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.spacing.micro},
  label: {minWidth: '30%'},
  times: {flexShrink: 1},
});
