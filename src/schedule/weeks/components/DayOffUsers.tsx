import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {AvatarEmpty} from '@/common/avatars/AvatarEmpty';
import {DayOffOverlay} from '@/common/avatars/DayOffOverlay';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {longDayLongDateDisplayNoYear, momentFromDateKey, type DateKey} from '@/core/dates';
import {type DayOffApplicationStatus, DayType, type DayOff, type DayOffApplication} from '@/model/leave';
import {sltDayOffApplicationFromId} from '@/store/leave/applicationSelectors';
import {sltDayOffTypeShortFormFromId} from '@/store/leave/dayOffSelectors';
import {
  getDayOffsInDayForCurrentSection,
  sltPendingDateApplicationsForCurrentSection,
} from '@/store/leave/sectionLeave';
import {ScheduleRoutes} from '@/store/navigation/routes';
import {sltUserById} from '@/store/team/selectors';
import {getFullName} from '@/store/team/users';

interface UserOnLeaveProps {
  userId: string;
  typeId: string;
  /** The status of the application, for leave that was applied for. */
  applicationStatus?: DayOffApplicationStatus;
  onPress: () => void;
}

const UserOnLeave = ({userId, typeId, applicationStatus, onPress}: UserOnLeaveProps) => {
  const user = useTypedCachedSelector(sltUserById, {userId});
  const shortForm = useTypedCachedSelector(sltDayOffTypeShortFormFromId, {typeId});
  return (
    <Touchable accessibilityLabel={`${getFullName(user)}, ${shortForm}`} onPress={onPress} style={styles.user}>
      <DayOffOverlay
        userId={userId}
        size={theme.avatarSizes.regular}
        overrideShortForm={shortForm}
        badgeStatus={applicationStatus}
      >
        <UserAvatar user={user} size={theme.avatarSizes.regular} />
      </DayOffOverlay>
      <Text numberOfLines={1} style={styles.name}>
        {user.firstName ?? ''}
      </Text>
    </Touchable>
  );
};

const DayOffUser = ({dayOff}: {dayOff: DayOff}) => {
  const navigate = useNavigate();
  const application = useTypedCachedSelector(sltDayOffApplicationFromId, {applicationId: dayOff.applicationId ?? ''});
  return (
    <UserOnLeave
      {...dayOff}
      applicationStatus={application?.status}
      onPress={() =>
        application
          ? navigate(ScheduleRoutes.MANAGE_LEAVE_APP, {applicationId: application.id})
          : navigate(ScheduleRoutes.EDIT_DAY_OFF, {dayOff})
      }
    />
  );
};

const isTakenOn =
  (dateKey: DateKey) =>
  ({dayTypeBreakdowns}: DayOffApplication) =>
    dayTypeBreakdowns.find(({date}) => date === dateKey)?.dayType !== DayType.REMOVE;

/** The staff who have leave on a day, or have applied for it. */
export const DayOffUsers = ({dateKey}: {dateKey: DateKey}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const dayOffs = useTypedCachedSelector(getDayOffsInDayForCurrentSection, {dateKey});
  const pending = useTypedCachedSelector(sltPendingDateApplicationsForCurrentSection, {dateKey});
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{t('Off & Leaves')}</Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {pending.filter(isTakenOn(dateKey)).map(({id, userId, typeId, status}) => (
          <UserOnLeave
            key={id}
            userId={userId}
            typeId={typeId}
            applicationStatus={status}
            onPress={() => navigate(ScheduleRoutes.MANAGE_LEAVE_APP, {applicationId: id})}
          />
        ))}
        {dayOffs.map(dayOff => (
          <DayOffUser key={dayOff.id} dayOff={dayOff} />
        ))}
        <Touchable
          accessibilityLabel={`${t('Add Leave')}, ${longDayLongDateDisplayNoYear(momentFromDateKey(dateKey))}`}
          onPress={() => navigate(ScheduleRoutes.ADD_DAY_OFF, {dateKey})}
        >
          <AvatarEmpty text={t('Add')} />
        </Touchable>
      </ScrollView>
    </View>
  );
};

const {color, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    paddingVertical: spacing.tiny,
    paddingHorizontal: spacing.mini,
  },
  label: {width: 80, fontSize: fontSizes.milli, color: color.gray1},
  user: {width: 60, alignItems: 'center', paddingTop: 17},
  name: {fontSize: fontSizes.milli, color: color.gray1},
});
