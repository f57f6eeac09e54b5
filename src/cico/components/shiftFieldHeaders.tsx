import {StyleSheet, View} from 'react-native';
import {StoredSlotAvatar} from '@/common/avatars/StoredSlotAvatar';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dateDisplay, dayLongDisplay} from '@/core/dates';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {getShiftByShiftId} from '@/store/schedule/shifts/shiftSelectors';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import {getClockRequestById} from '@/store/timesheet/requests/clockRequestSelectors';
import {getShiftRecordOfShiftSlot} from '@/store/timesheet/timecard/shiftRecordSelectors';

// The headers of the shift questions. They show whose work the questions are about, and when it was.

export const SlotHeader = ({shiftSlotId}: {shiftSlotId: string}) => {
  const slot = useTypedCachedSelector(sltShiftSlotById, {shiftSlotId});
  const record = useTypedCachedSelector(getShiftRecordOfShiftSlot, {shiftSlotId});
  const shift = useTypedCachedSelector(getShiftByShiftId, {shiftId: slot.shiftId ?? ''});
  return record && slot.timeStart && slot.timeEnd ? <StoredSlotAvatar slot={slot} shift={shift} /> : null;
};

export const ClockRequestHeader = ({clockRequestId}: {clockRequestId: string}) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const record = useTypedCachedSelector(getClockRequestById, {id: clockRequestId})?.ClockInRecord;
  if (!record) return null;
  const clockIn = momenttz(record.time);
  return (
    <View style={styles.row}>
      <UserIdAvatar userId={record.createdBy} size={60} />
      <View>
        <Text>{dateDisplay(clockIn)}</Text>
        <Text style={styles.weekday}>{dayLongDisplay(clockIn)}</Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.small},
  weekday: {fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.mega},
});
