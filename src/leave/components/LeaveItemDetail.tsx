import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {DayOffApplicationStatus, type DayOff, type DayOffApplication} from '@/model/leave';
import {
  DayOffApplicationStatusLabel,
  getDayOffApplicationPeriodString,
  getDayTypeBreakdownString,
} from '@/store/leave/dayTypes';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {ProfileRoutes} from '@/store/navigation/routes';

export type LeaveItem = DayOffApplication | DayOff;
const isDayOffApplication = (item: LeaveItem): item is DayOffApplication => 'status' in item;

export const statusColors = {
  APPROVED: theme.color.turquoise,
  REJECTED: theme.color.red,
  PENDING: theme.color.yellow,
} as const;

/** A day that a manager assigned has no status. */
const getLeaveItemInfo = (item: LeaveItem) =>
  isDayOffApplication(item)
    ? item
    : {
        startDate: item.date,
        endDate: item.date,
        attachmentLink: null,
        status: item.applicationId ? DayOffApplicationStatus.APPROVED : undefined,
      };

/** One of the user's own leaves in a list: an application, or a day that a manager assigned. */
export const LeaveItemDetail = ({item}: {item: LeaveItem}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId: item.typeId});
  const {startDate, endDate, attachmentLink, status} = getLeaveItemInfo(item);
  const amount = getDayTypeBreakdownString(isDayOffApplication(item) ? item.dayTypeBreakdowns : [item]);
  const open = () => {
    if (isDayOffApplication(item)) navigate(ProfileRoutes.EDIT_DAY_OFF_APPLICATION, {applicationId: item.id});
    else if (item.applicationId) navigate(ProfileRoutes.DISPLAY_DAY_OFF_APPLICATION, {dayOffId: item.id});
    else navigate(ProfileRoutes.DISPLAY_DAY_OFF, {dayOffId: item.id});
  };
  return (
    <Touchable onPress={open} style={styles.row}>
      <View style={styles.disc}>
        <Typography.LabelS color={theme.color.white} numberOfLines={1}>
          {type?.shortForm ?? ''}
        </Typography.LabelS>
      </View>
      <View style={styles.texts}>
        <Typography.LabelM color={theme.color.navy}>
          {getDayOffApplicationPeriodString(startDate, endDate)}
        </Typography.LabelM>
        <View style={styles.kind}>
          <Typography.BodyS style={styles.shrinking}>{`${type?.name ?? ''} | ${amount}`}</Typography.BodyS>
          {attachmentLink ? <Icon name="paperclip" size={12} color={theme.color.gray1} /> : null}
        </View>
      </View>
      {status && (
        <Typography.LabelM color={statusColors[status]}>{t(DayOffApplicationStatusLabel[status])}</Typography.LabelM>
      )}
      {status === DayOffApplicationStatus.PENDING && <Icon name="chevron-right" size={20} color={theme.color.gray2} />}
    </Touchable>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    minHeight: 60,
    paddingVertical: spacing.micro,
    paddingHorizontal: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.gray4,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: color.gray2,
  },
  texts: {flex: 1},
  kind: {flexDirection: 'row', alignItems: 'center', gap: spacing.micro},
  shrinking: {flexShrink: 1},
});
