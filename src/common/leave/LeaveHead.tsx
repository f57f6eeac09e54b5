import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {DateKey} from '@/core/dates';
import {getDayOffApplicationPeriodString} from '@/store/leave/dayTypes';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {DayOffOverlay} from '../avatars/DayOffOverlay';
import {UserIdAvatar} from '../avatars/UserIdAvatar';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {UserName} from '../labels/UserName';
import {Text} from '../Text';
import {theme} from '../theme';

interface LeaveHeadProps {
  userId: string;
  startDate: DateKey;
  endDate: DateKey;
  /** Missing while no leave type is chosen. */
  typeId?: string;
  /** Shows on the picture which leave the person has on the first day. */
  isTaken?: boolean;
  /** Stands below the name of the leave type. */
  children?: ReactNode;
}

/** The person who takes the leave, with its dates and its type. */
export const LeaveHead = ({userId, startDate, endDate, typeId = '', isTaken = false, children}: LeaveHeadProps) => {
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  return (
    <View style={styles.row}>
      <DayOffOverlay userId={userId} dateKey={isTaken ? startDate : undefined} size={SIZE}>
        <UserIdAvatar userId={userId} size={SIZE} />
      </DayOffOverlay>
      <View style={styles.texts}>
        <UserName userId={userId} style={styles.name} />
        <Text>{getDayOffApplicationPeriodString(startDate, endDate)}</Text>
        {type && <Text style={styles.type}>{type.name}</Text>}
        {children}
      </View>
    </View>
  );
};

const SIZE = 56;
const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.small},
  texts: {flex: 1, gap: spacing.micro},
  name: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
  type: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
});
