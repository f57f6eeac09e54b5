import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BaseWorkListItem} from '@/common/info/BaseWorkListItem';
import {useLeaveLock} from '@/common/leave/useLeaveLock';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {dayDateDisplayNoYear, momentFromDateKey, type DateKey} from '@/core/dates';
import type {DayOff, DayOffApplication} from '@/model/leave';
import {DayTypeLabel} from '@/store/leave/dayTypes';
import {sltDayOffAdjustmentGroupByBalanceId, sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {HoursColumn} from './HoursColumn';
import {PendingApproval} from './PendingApproval';

interface LeaveRowProps {
  leave: Pick<DayOff, 'typeId' | 'dayOffAdjustmentBalanceId'>;
  date: DateKey;
  hours?: number | null;
  pending?: boolean;
  onPress: () => void;
  children: ReactNode;
}

const LeaveRow = ({leave, date, hours, pending, onPress, children}: LeaveRowProps) => {
  const {typeId, dayOffAdjustmentBalanceId} = leave;
  const {isLocked} = useLeaveLock(date);
  const type = useTypedSelector(state => sltDayOffTypeFromId(state, {typeId}));
  const group = useTypedSelector(state =>
    sltDayOffAdjustmentGroupByBalanceId(state, {dayOffAdjustmentBalanceId: dayOffAdjustmentBalanceId ?? ''}),
  );
  return (
    <BaseWorkListItem
      look={isLocked ? 'locked' : pending && 'alert'}
      onClick={onPress}
      left={
        <>
          <Text style={styles.title}>{dayDateDisplayNoYear(momentFromDateKey(date))}</Text>
          {children}
        </>
      }
      right={
        <>
          {typeof hours === 'number' && <HoursColumn duration={hours} />}
          <View style={styles.type}>
            <Text numberOfLines={2}>{type?.name}</Text>
            {group?.reason ? <Text numberOfLines={1}>{group.reason}</Text> : null}
          </View>
        </>
      }
    />
  );
};

/** A row with a day of leave. */
export const DayOffItem = ({dayOff, onPress}: {dayOff: DayOff; onPress: () => void}) => {
  const {t} = useTranslation();
  return (
    <LeaveRow leave={dayOff} date={dayOff.date} hours={dayOff.hours} onPress={onPress}>
      <Text style={styles.dayType}>{t(DayTypeLabel[dayOff.dayType])}</Text>
    </LeaveRow>
  );
};

/** A row with a leave application that is not decided yet. It stands on the first day of the leave. */
export const DayOffApplicationItem = ({
  application,
  onPress,
}: {
  application: DayOffApplication;
  onPress: () => void;
}) => (
  <LeaveRow pending leave={application} date={application.startDate} hours={application.hoursPerDay} onPress={onPress}>
    <PendingApproval />
  </LeaveRow>
);

const {color, fontFamily, fontSizes} = theme;
const styles = StyleSheet.create({
  title: {fontFamily: fontFamily.semiBold, fontSize: 13},
  dayType: {fontSize: fontSizes.milli, color: color.gray1},
  type: {flex: 1},
});
