import {memo} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserAvatar} from '@/common/avatars/UserAvatar';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {showToast} from '@/core/toast';
import {TimesheetRoutes} from '@/store/navigation/routes';
import {sltShiftSlotById} from '@/store/schedule/shifts/shiftSlotSelectors';
import {sltCurrentUserSectionIds, sltOrgSections} from '@/store/sections/sectionSelectors';
import {getFullName} from '@/store/team/users';
import {getHours, getTags} from '@/store/timesheet/hours';
import {requestUserTimesheet} from '@/store/timesheet/orgTimesheetActions';
import {
  sltDiscrepancies,
  sltEndDate,
  sltFetchUserTimesheetState,
  sltStartDate,
  sltUserTimesheetSummaryByUserId,
  type OrgTimesheetItem,
  type TimesheetRowModel,
} from '@/store/timesheet/orgTimesheetSelectors';
import {DayOffApplicationItem, DayOffItem} from './leaveItems';
import {SummaryRow} from './SummaryRow';
import {
  ClockRecordListItem,
  ClockRequestListItem,
  EditAttendanceRequestListItem,
  WorkMoreRequestListItem,
} from './timesheetItems';

type OfUser = Pick<TimesheetRowModel, 'user'>;

// Somebody's hours arrive every moment. Only the rows that they change are drawn again.

export const TimesheetBodySectionName = memo(function TimesheetBodySectionName({user}: OfUser) {
  return (
    <View style={styles.name}>
      <UserAvatar user={user} size={25} />
      <Text role="heading" numberOfLines={1} style={styles.nameText}>
        {getFullName(user)}
      </Text>
    </View>
  );
});

export const TimesheetBodySectionSummary = memo(function TimesheetBodySectionSummary({user: {uid: userId}}: OfUser) {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const request = useTypedSelector(state => sltFetchUserTimesheetState(state, {userId}));
  const summary = useTypedSelector(state => sltUserTimesheetSummaryByUserId(state, {userId}));
  const discrepancies = useTypedSelector(sltDiscrepancies)[userId];
  const [from, to] = [useTypedSelector(sltStartDate), useTypedSelector(sltEndDate)];
  if (request?.status === 'failed') {
    const retry = () => dispatch(requestUserTimesheet(userId, {from, to}));
    return <NotLoadedLine text={t('These hours could not be loaded.')} retry={retry} />;
  }
  if (request?.status !== 'succeeded') return <Spinner height={60} />;
  return <SummaryRow hours={getHours(summary)} tags={getTags(summary)} discrepancies={discrepancies} />;
});

/** Returns a function that opens something of an outlet, or tells users who don't belong to the outlet why they can't. */
const useOpenInSection = () => {
  const {t} = useTranslation();
  const ownIds = useTypedSelector(sltCurrentUserSectionIds);
  const sections = useTypedSelector(sltOrgSections);
  return (sectionId: string | undefined, open: () => void) => {
    if (ownIds.includes(sectionId ?? '')) return open();
    showToast(
      t(
        'Cannot edit timesheet because you are not added to {{sectionName}}. If you need access, please reach out to a superior to add you to this section.',
        {sectionName: sections[sectionId ?? '']?.name ?? ''},
      ),
    );
  };
};

const OrgTimesheetClockRecordListItem = ({user, shiftSlotId}: OfUser & {shiftSlotId: string}) => {
  const navigate = useNavigate();
  const open = useOpenInSection();
  const {sectionId} = useTypedSelector(state => sltShiftSlotById(state, {shiftSlotId}));
  const ofUser = {userId: user.uid};
  // hours that are loaded again were made of older clock times
  const summary = useTypedSelector(state =>
    sltFetchUserTimesheetState(state, ofUser)?.status === 'succeeded'
      ? sltUserTimesheetSummaryByUserId(state, ofUser)
      : undefined,
  );
  return (
    <ClockRecordListItem
      shiftSlotId={shiftSlotId}
      summary={summary}
      onPress={() => open(sectionId, () => navigate(TimesheetRoutes.OVERRIDE, {name: getFullName(user), shiftSlotId}))}
    />
  );
};

/** Shows one thing on a person's day: a shift, a request or leave. */
export const TimesheetBodyItem = memo(function TimesheetBodyItem({user, ...row}: OfUser & OrgTimesheetItem) {
  const navigate = useNavigate();
  const open = useOpenInSection();
  const name = getFullName(user);
  const openTimecard = (shiftSlotId: string) => navigate(TimesheetRoutes.OVERRIDE, {name, shiftSlotId});
  const {itemType, item} = row;
  switch (itemType) {
    case 'SHIFT_TYPE':
      return <OrgTimesheetClockRecordListItem user={user} shiftSlotId={item.id} />;
    case 'WORKMOREREQUEST_TYPE':
      return <WorkMoreRequestListItem workMoreRequest={item} handleEditHistory={openTimecard} />;
    case 'EDIT_ATTENDANCE_REQUEST_TYPE':
      return <EditAttendanceRequestListItem editAttendanceRequest={item} handleEditHistory={openTimecard} />;
    case 'CLOCKREQUEST_TYPE': {
      const review = () => navigate(TimesheetRoutes.MANAGE_CLOCK_REQUEST, {clockRequestId: item.id});
      return <ClockRequestListItem clockRequest={item} handleClockRequest={() => open(item.sectionId, review)} />;
    }
    case 'DAYOFF_TYPE':
      return <DayOffItem dayOff={item} onPress={() => navigate(TimesheetRoutes.DAYOFF_EDIT, {dayOff: item})} />;
    case 'DAYOFFAPPLICATION_TYPE': {
      const review = () => navigate(TimesheetRoutes.MANAGE_LEAVE_APP, {applicationId: item.id});
      return <DayOffApplicationItem application={item} onPress={review} />;
    }
  }
});

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.tiny,
    minHeight: 60,
    paddingHorizontal: spacing.small,
    backgroundColor: color.gray5,
  },
  nameText: {flex: 1, fontFamily: fontFamily.semiBold},
});
