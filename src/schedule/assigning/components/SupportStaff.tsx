import {StyleSheet, View} from 'react-native';
import {ClashStatus} from '@/common/avatars/statusBadges';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {getDateKey, type DateKey} from '@/core/dates';
import type {Shift} from '@/model/shift';
import type {User} from '@/model/user';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltUserHours, formatParttimeHourDisplay} from '@/store/schedule/assigning/shiftCarousel';
import {
  checkClashAgainstShiftTiming,
  checkAssignedShiftAgainstShiftTiming,
} from '@/store/schedule/assigning/weekClashes';
import {sltScheduleWeekStart} from '@/store/schedule/grid/viewedWeek';
import {sltShiftsByDay, sltShiftSlotsByDayForUser} from '@/store/schedule/grid/weekSlots';
import {getFullName} from '@/store/team/users';
import {RadioRow} from '../../components/RadioRow';
import {weekdayIndexOf} from './existingShifts';

interface SupportStaffHeadingProps {
  title: string;
  isExpanded: boolean;
  onPress: () => void;
}

/** The title of a group of staff. A tap folds the group. */
export const SupportStaffHeading = ({title, isExpanded, onPress}: SupportStaffHeadingProps) => (
  <Touchable aria-expanded={isExpanded} onPress={onPress} style={styles.heading}>
    <Typography.LabelM numberOfLines={1} style={styles.title}>
      {title.toUpperCase()}
    </Typography.LabelM>
    <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} color={theme.color.gray2} />
  </Touchable>
);

interface SupportStaffAvatarProps {
  user: User;
  shift: Shift;
  dateKey: DateKey;
  isSelected: boolean;
  setSelectedUserId: (userId: string) => void;
}

/** A person of another section to choose. Hidden when they already have an equal shift that day. */
export const SupportStaffAvatar = ({user, shift, dateKey, isSelected, setSelectedUserId}: SupportStaffAvatarProps) => {
  const {uid} = user;
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const shiftsByDay = useTypedSelector(sltShiftsByDay);
  const slots = useTypedCachedSelector(sltShiftSlotsByDayForUser, {userId: uid});
  const weekStart = getDateKey(useTypedSelector(sltScheduleWeekStart));
  const hours = useTypedCachedSelector(sltUserHours, {dateKey: weekStart});
  const context = {shiftsByDay, shift, shiftSlotsByDayForUser: slots, dateKey, momenttz};
  if (checkAssignedShiftAgainstShiftTiming(context)) return null;
  const name = getFullName(user);
  return (
    <RadioRow label={name} isSelected={isSelected} onPress={() => setSelectedUserId(uid)}>
      <UserAvatar user={user} size={32} />
      <View style={styles.texts}>
        <Text numberOfLines={1}>{name}</Text>
        <Typography.BodyS>{`${formatParttimeHourDisplay(hours, uid)}h`}</Typography.BodyS>
      </View>
      {checkClashAgainstShiftTiming(shift, slots[weekdayIndexOf(dateKey)], dateKey, momenttz) && <ClashStatus />}
    </RadioRow>
  );
};

const {color} = theme;
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderTopWidth: 1,
    borderColor: color.gray4,
  },
  title: {flex: 1},
  texts: {flex: 1},
});
