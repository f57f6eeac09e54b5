import {StyleSheet, View} from 'react-native';
import {dayDateDisplay, timeToFromDiffDisplay, type DateKey} from '@/core/dates';
import type {DayAvailability} from '@/model/dayAvailability';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {UserDayAvailabilityText} from '../labels/UserDayAvailabilityText';
import {UserName} from '../labels/UserName';
import {Text} from '../Text';
import {theme} from '../theme';
import {DayOffOverlay} from './DayOffOverlay';
import {UserIdAvatar} from './UserIdAvatar';

interface UserAvatarWithDayInfoProps {
  /** Empty while the person is still to be chosen. */
  userId: string;
  dateKey: DateKey;
  size?: number;
  dayAvailability?: Pick<DayAvailability, 'availabilityRange'>;
  /** The person comes from another section. Only that section knows their name. */
  isSupportStaff?: boolean;
  shift?: {timeStart: string; timeEnd: string};
  role?: {name?: string};
}

/** A person and one of their days: leave, shift and availability. */
export const UserAvatarWithDayInfo = ({
  userId,
  dateKey,
  size = 56,
  dayAvailability,
  isSupportStaff,
  shift,
  role,
}: UserAvatarWithDayInfoProps) => {
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const times = shift && timeToFromDiffDisplay(momenttz(shift.timeStart), momenttz(shift.timeEnd));
  return (
    <View style={styles.row}>
      {userId ? (
        <DayOffOverlay userId={userId} dateKey={dateKey} size={size}>
          <UserIdAvatar userId={userId} size={size} hideDefaultName={isSupportStaff} />
        </DayOffOverlay>
      ) : (
        <View style={[styles.nobody, {width: size, height: size, borderRadius: size / 2}]}>
          <Icon name="user-plus" size={size / 2.5} color={theme.color.gray2} />
        </View>
      )}
      <View style={styles.texts}>
        {!isSupportStaff && <UserName userId={userId} style={styles.name} />}
        <Text>{dayDateDisplay(momenttz(dateKey))}</Text>
        {times && <Text>{[times, role?.name].filter(Boolean).join(' | ')}</Text>}
        {dayAvailability && <UserDayAvailabilityText dayAvailability={dayAvailability} />}
      </View>
    </View>
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.small},
  nobody: {alignItems: 'center', justifyContent: 'center', backgroundColor: theme.color.gray4},
  texts: {flex: 1, gap: spacing.micro},
  name: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
});
