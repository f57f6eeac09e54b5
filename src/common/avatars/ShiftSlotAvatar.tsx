import type {ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {
  dateDisplay,
  dayLongDisplay,
  getDateKey,
  longDayLongDateDisplay,
  timeDurationDisplay,
  timeToFromDiffDisplay,
  type OrgMomenttz,
} from '@/core/dates';
import type {User} from '@/model/user';
import {sltIsManagerOrOwner} from '@/store/auth/selectors';
import {sltDayAvailabilityForUserOnDateInSection} from '@/store/schedule/employee/availabilitySelectors';
import {getFullName, getUserId} from '@/store/team/users';
import {useTypedCachedSelector, useTypedSelector} from '../hooks/useTypedSelector';
import {Icon} from '../Icon';
import {BreakTime} from '../info/BreakTime';
import {UserDayAvailabilityText} from '../labels/UserDayAvailabilityText';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {DayOffOverlay} from './DayOffOverlay';
import {UserAvatar} from './UserAvatar';

interface DetailsProps {
  user?: Partial<User>;
  momenttz: OrgMomenttz;
  timeStart: string;
  timeEnd: string;
  /** The break, in minutes. */
  breakOverride?: number | null;
  isScheduledBreak?: boolean;
  /** The window of a scheduled break: 12:00 - 13:00 */
  scheduledBreakTime?: string;
  roleName?: string;
  /** Shown after the date. */
  label?: ReactNode;
  /** Called by a button that only managers and owners see. */
  onEditScheduleTime?: () => void;
}

const Details = ({
  user,
  momenttz,
  timeStart,
  timeEnd,
  breakOverride,
  isScheduledBreak,
  scheduledBreakTime,
  roleName,
  label,
  onEditScheduleTime,
}: DetailsProps) => {
  const {t} = useTranslation();
  const [start, end] = [momenttz(timeStart), momenttz(timeEnd)];
  const mayEdit = useTypedSelector(sltIsManagerOrOwner);
  const dayAvailability = useTypedCachedSelector(sltDayAvailabilityForUserOnDateInSection, {
    dateKey: getDateKey(start),
    userId: getUserId(user) ?? '',
  });
  return (
    <>
      <Text>{getFullName(user)}</Text>
      <View style={styles.line}>
        <Text>{longDayLongDateDisplay(start)}</Text>
        {label}
      </View>
      <Text style={styles.times}>{`${timeToFromDiffDisplay(start, end)} | ${timeDurationDisplay(start, end)}`}</Text>
      {dayAvailability && <UserDayAvailabilityText dayAvailability={dayAvailability} />}
      <View style={styles.line}>
        <BreakTime
          text={`${breakOverride ?? 0}m${isScheduledBreak ? ` (${scheduledBreakTime})` : ''}`}
          size={14}
          color={theme.color.gray2}
        />
        {roleName ? <Text style={styles.role}>{roleName}</Text> : null}
      </View>
      {mayEdit && onEditScheduleTime && (
        <Touchable onPress={onEditScheduleTime} style={[styles.line, styles.edit]}>
          <Text style={styles.editText}>{t('Edit Scheduled Time')}</Text>
          <Icon name="edit-2" size={10} color={theme.color.turquoise} />
        </Touchable>
      )}
    </>
  );
};

interface ShiftSlotAvatarProps extends DetailsProps {
  /** Only the day is shown: the times of such a slot are not planned. */
  isAutoApprove?: boolean;
  isTimecard?: boolean;
}

/** The person, date, times and break of a slot. */
export const ShiftSlotAvatar = ({isAutoApprove, isTimecard, ...details}: ShiftSlotAvatarProps) => {
  const {user, momenttz, timeStart} = details;
  const size = isTimecard ? 65 : 46;
  const start = momenttz(timeStart);
  return (
    <View style={styles.row}>
      <DayOffOverlay userId={getUserId(user) ?? ''} shiftStart={timeStart} size={size} showMultipleDayOffs>
        <UserAvatar user={user} size={size} />
      </DayOffOverlay>
      <View style={styles.texts}>
        {isAutoApprove ? (
          <>
            <Text>{dateDisplay(start)}</Text>
            <Text style={styles.weekday}>{dayLongDisplay(start)}</Text>
          </>
        ) : (
          <Details {...details} />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.small},
  texts: {flex: 1, gap: theme.spacing.micro},
  weekday: {fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.giga},
  line: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.spacing.micro},
  times: {fontFamily: theme.fontFamily.bold, fontSize: theme.fontSizes.kilo},
  role: {color: theme.color.gray2},
  edit: {alignSelf: 'flex-start', minHeight: 44},
  editText: {fontSize: theme.fontSizes.milli, color: theme.color.turquoise},
});
