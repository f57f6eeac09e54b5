import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {BreakRecord, ShiftRecord} from '@/model/shiftRecord';
import type {ShiftSlot} from '@/model/shiftSlot';
import {sltCurrUser} from '@/store/auth/selectors';
import {sltEARsByShiftRecordId} from '@/store/daily/editAttendanceSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {RootState} from '@/store/rootReducer';
import {getUserList} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';
import {getClockRequestById} from '@/store/timesheet/requests/clockRequestSelectors';
import {sltWorkMoreRequestByShiftRecordId} from '@/store/timesheet/requests/workMoreRequestSelectors';
import {recordsOf, sltClockRecords} from '@/store/timesheet/timecard/clockRecordSelectors';
import {sltClockInRoundingBreakdown, sltClockOutRoundingBreakdown} from '@/store/timesheet/timecard/rounding';
import {sltSpecialTagsList} from '@/store/timesheet/timecard/specialTagSelectors';
import {getTimecardHistory} from './getTimecardHistory';
import {TimecardRow} from './TimecardRow';
import {useAuditTrails} from './useAuditTrails';

const sltDeleteAudits = ({entities}: RootState) => entities.shiftRecordDeleteAudits.list;

/** Returns a function that names people. Some are unknown, since the app of an employee doesn't load all colleagues. */
const useNames = () => {
  const {t} = useTranslation();
  const users = useTypedSelector(getUserList);
  const own = useTypedSelector(sltCurrUser);
  return (userId?: string | null) => {
    const user = users[userId ?? ''] ?? (own.uid === userId ? own : undefined);
    return user ? getFullName(user) : t('Unknown User');
  };
};

interface TimecardHistoryProps {
  slot: Partial<ShiftSlot>;
  record: Partial<ShiftRecord>;
  breakRecords: readonly BreakRecord[];
  /** In minutes. */
  allowedBreak: number;
  isAutoApprove: boolean;
  /** The clock request from which the shift was made. */
  clockRequestId?: string | null;
}

/** Lists everything that happened to a timecard: who clocked, requested, corrected and decided what. */
export const TimecardHistory = ({clockRequestId, ...timecard}: TimecardHistoryProps) => {
  const {t} = useTranslation();
  const {slot, record} = timecard;
  const shiftRecordId = record.id ?? '';
  const nameOf = useNames();
  const tags = useTypedSelector(sltSpecialTagsList);
  const rows = getTimecardHistory({
    ...timecard,
    ...useAuditTrails(slot.id ?? '', shiftRecordId),
    clockRecords: recordsOf(slot, useTypedSelector(sltClockRecords)),
    workMoreRequests: useTypedCachedSelector(sltWorkMoreRequestByShiftRecordId, {shiftRecordId}),
    editAttendanceRequests: useTypedCachedSelector(sltEARsByShiftRecordId, {shiftRecordId}),
    deleteAudits: Object.values(useTypedSelector(sltDeleteAudits)).filter(
      audit => audit.shiftRecordId === shiftRecordId,
    ),
    clockRequest: useTypedCachedSelector(getClockRequestById, {id: clockRequestId ?? ''}),
    roundedTimeIn: useTypedCachedSelector(sltClockInRoundingBreakdown, {shiftRecordId})?.roundedTime,
    roundedTimeOut: useTypedCachedSelector(sltClockOutRoundingBreakdown, {shiftRecordId})?.roundedTime,
    nameOf,
    tagNameOf: id => tags.find(tag => tag.id === id)?.name ?? '-',
    momenttz: useTypedSelector(makeOrgMomenttz),
  });
  return (
    <View style={styles.section}>
      <Divider />
      <Text role="heading" style={styles.title}>
        {t('TIMECARD HISTORY')}
      </Text>
      {rows.map((row, index) => (
        <TimecardRow key={row.id} {...row} isLastElement={index === rows.length - 1} />
      ))}
    </View>
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  section: {gap: spacing.mini},
  title: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli},
});
