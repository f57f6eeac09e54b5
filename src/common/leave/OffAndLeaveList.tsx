import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {dayDateDisplay, getTzDate, momentFromDateKey, type DateKey} from '@/core/dates';
import type {DayOff} from '@/model/leave';
import {sltDayOffApplicationFromId} from '@/store/leave/applicationSelectors';
import {DayTypeLabel} from '@/store/leave/dayTypes';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {SharedRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {getFirstName} from '@/store/team/users';
import {DayOffOverlay} from '../avatars/DayOffOverlay';
import {UserIdAvatar} from '../avatars/UserIdAvatar';
import {Divider} from '../Divider';
import {useNavigate} from '../hooks/navigation';
import {useStackScreen} from '../hooks/useStackScreen';
import {useTypedCachedSelector, useTypedSelector} from '../hooks/useTypedSelector';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';

const DayOffRow = ({dayOff, dateKey}: {dayOff: DayOff; dateKey: DateKey}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const {applicationId, typeId, dayType} = dayOff;
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  const application = useTypedCachedSelector(sltDayOffApplicationFromId, {applicationId: applicationId ?? ''});
  const applicationScreen = useStackScreen(SharedRoutes.MANAGE_LEAVE_APP);
  const dayOffScreen = useStackScreen(SharedRoutes.EDIT_DAY_OFF);
  const open = () => {
    if (!application) return dayOffScreen && navigate(dayOffScreen, {dayOff});
    if (applicationScreen) navigate(applicationScreen, {applicationId: application.id});
  };
  return (
    <Touchable disabled={!(application ? applicationScreen : dayOffScreen)} onPress={open} style={styles.row}>
      <View style={styles.type}>
        <Text style={styles.shortForm}>{type?.shortForm}</Text>
      </View>
      <View style={styles.texts}>
        <Text style={styles.strong}>{dayDateDisplay(momentFromDateKey(dateKey))}</Text>
        <Text style={styles.small}>{[type?.name, t(DayTypeLabel[dayType])].filter(Boolean).join(' | ')}</Text>
      </View>
      {applicationId ? <Text style={styles.approved}>{t('Approved')}</Text> : null}
    </Touchable>
  );
};

interface OffAndLeaveListAvatarProps {
  userId: string;
  dateKey: DateKey;
  size?: number;
}
const OffAndLeaveListAvatar = ({userId, dateKey, size = 56}: OffAndLeaveListAvatarProps) => {
  const user = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId});
  return (
    <View style={styles.row}>
      <DayOffOverlay showMultipleDayOffs userId={userId} dateKey={dateKey} size={size}>
        <UserIdAvatar userId={userId} size={size} />
      </DayOffOverlay>
      <View style={styles.texts}>
        <Text style={styles.name}>{getFirstName(user)}</Text>
        <Text>{dayDateDisplay(momentFromDateKey(dateKey))}</Text>
      </View>
    </View>
  );
};

interface OffAndLeaveListProps {
  dayOffs: readonly DayOff[];
  userId: string;
  /** The start of the shift, as an ISO string. */
  shiftStart: string;
}

/** The leave that a person has on the day of a shift. */
export const OffAndLeaveList = ({dayOffs, userId, shiftStart}: OffAndLeaveListProps) => {
  const {t} = useTranslation();
  const dateKey = getTzDate(shiftStart, useTypedSelector(makeOrgMomenttz));
  return (
    <View style={styles.list}>
      <OffAndLeaveListAvatar userId={userId} dateKey={dateKey} />
      <Divider />
      {dayOffs.map(dayOff => (
        <DayOffRow key={dayOff.id} dayOff={dayOff} dateKey={dateKey} />
      ))}
      {!dayOffs.length && <Text style={styles.none}>{t('No off or leave on this day')}</Text>}
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  list: {padding: spacing.medium, gap: spacing.small, backgroundColor: color.white},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.small, minHeight: 48},
  type: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: color.gray2,
  },
  shortForm: {fontSize: fontSizes.nano, fontFamily: fontFamily.bold, color: color.white},
  texts: {flex: 1},
  strong: {fontFamily: fontFamily.semiBold},
  name: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
  small: {fontSize: fontSizes.milli, color: color.gray1},
  none: {color: color.gray1},
  approved: {fontSize: fontSizes.milli, color: color.teal},
});
