import {useRef} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {DayOffOverlay} from '@/common/avatars/DayOffOverlay';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getTimeRangeOrAllDayAsString, type DateKey} from '@/core/dates';
import type {User} from '@/model/user';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {toggleEmployeeToShiftWithValidation} from '@/store/schedule/assigning/shiftAssignment';
import {sltUserHours, formatParttimeHourDisplay} from '@/store/schedule/assigning/shiftCarousel';
import {getPrioritizedScheduleStatus} from '@/store/schedule/assigning/weekClashes';
import {sltDayAvailabilityForUserOnDateInSection} from '@/store/schedule/employee/availabilitySelectors';
import type {Dispatch} from '@/store/storeAccess';
import {getFullName} from '@/store/team/users';
import {BaseUserShiftAvatar} from './BaseUserShiftAvatar';

interface OfDay {
  userId: string;
  dateKey: DateKey;
}

/** The hours at which the person said they could work that day. */
const DayAvailabilityAvatarDisplay = (day: OfDay) => {
  const availability = useTypedCachedSelector(sltDayAvailabilityForUserOnDateInSection, day);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  if (!availability) return null;
  return (
    <View style={styles.availability}>
      <View style={styles.dot} />
      <Text style={styles.small}>{getTimeRangeOrAllDayAsString(availability, momenttz)}</Text>
    </View>
  );
};

/** A second tap within this time, in milliseconds, belongs to the first. */
const SAME_WISH = 1000;

interface AvatarCarouselProps {
  user: User;
  shiftId: string;
  /** The shift's day. */
  dateKey: DateKey;
  /** The Monday of its week. */
  start: DateKey;
  assigned: boolean;
  forcedAssigned: boolean;
  unavailable: boolean;
  hasClash: boolean;
}

/** A person in the staff panel. A tap assigns them to the shift, or removes them. */
export const AvatarCarousel = ({
  user,
  shiftId,
  dateKey,
  start,
  assigned,
  forcedAssigned,
  unavailable,
  hasClash,
}: AvatarCarouselProps) => {
  const {t} = useTranslation();
  const {uid: userId, firstName} = user;
  const dispatch = useDispatch<Dispatch>();
  const hours = useTypedSelector(state => formatParttimeHourDisplay(sltUserHours(state, {dateKey: start}), userId));
  const lastTap = useRef(-Infinity);
  const toggle = () => {
    if (Date.now() - lastTap.current < SAME_WISH) return;
    lastTap.current = Date.now();
    dispatch(toggleEmployeeToShiftWithValidation({shiftId, userId, userAssigned: assigned}));
  };
  const ink = [styles.small, unavailable && styles.faded];
  return (
    <Touchable
      accessibilityLabel={getFullName(user)}
      aria-selected={assigned}
      testID="AvatarCarousel"
      onPress={toggle}
      style={styles.column}
    >
      <DayOffOverlay
        userId={userId}
        dateKey={assigned ? undefined : dateKey}
        size={theme.avatarSizes.regular}
        showMultipleDayOffs
        badgeStatus={getPrioritizedScheduleStatus(forcedAssigned, hasClash)}
      >
        <BaseUserShiftAvatar user={user} assigned={assigned} unavailable={unavailable} />
      </DayOffOverlay>
      <Text numberOfLines={1} style={ink}>
        {firstName}
      </Text>
      <Text style={ink}>{t('{{hours}} hrs', {hours})}</Text>
      <DayAvailabilityAvatarDisplay userId={userId} dateKey={dateKey} />
    </Touchable>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  column: {width: 62, alignItems: 'center', paddingVertical: spacing.micro},
  small: {textAlign: 'center', fontSize: 11, lineHeight: 15, color: color.gray1},
  faded: {color: color.gray2},
  availability: {flexDirection: 'row', justifyContent: 'center', gap: 2, width: 60},
  dot: {width: 8, height: 8, marginTop: 4, borderRadius: 4, backgroundColor: color.turquoise},
});
