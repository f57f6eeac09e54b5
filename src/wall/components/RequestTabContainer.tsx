import {useCallback, useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {Button, BUTTON_SIZES} from '@/common/buttons/Button';
import {ClockRequestApprovalComponent} from '@/common/clockRequests/ClockRequestApprovalComponent';
import {useNavigate} from '@/common/hooks/navigation';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BaseListCard} from '@/common/info/BaseListCard';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {isToday, longDayLongDateDisplay, momentFromDateSlash} from '@/core/dates';
import {CLOCK_REQUEST_STATUS} from '@/model/clockRequest';
import type {DayOffApplication} from '@/model/leave';
import {fetchApprovableDayOffApplications} from '@/store/leave/approvalOperations';
import {sltNextInLineApprovableApplicationsToDisplay} from '@/store/leave/approvalSelectors';
import {getDayOffApplicationPeriodString} from '@/store/leave/dayTypes';
import {sltDayOffAdjustmentGroupByBalanceId, sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {SharedRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {Dispatch} from '@/store/storeAccess';
import {getFirstNameFromId} from '@/store/team/selectors';
import {fetchClockRequests} from '@/store/timesheet/requests/clockRequestOperations';
import {getPendingClockRequestsGroupedByDay} from '@/store/timesheet/requests/clockRequestSelectors';

/** The requests that wait for a manager's decision: clock-ins without a shift, and leave. */
export const RequestTabContainer = () => {
  const navigate = useNavigate();
  const reviewScreen = useStackScreen(SharedRoutes.MANAGE_LEAVE_APP);
  return (
    <ScrollView contentContainerStyle={styles.tab}>
      <ClockRequestListCard />
      <LeaveAppListCard review={applicationId => reviewScreen && navigate(reviewScreen, {applicationId})} />
    </ScrollView>
  );
};

const askForClockRequests = (dispatch: Dispatch) => dispatch(fetchClockRequests([CLOCK_REQUEST_STATUS.PENDING]));
const askForLeave = (dispatch: Dispatch) => dispatch(fetchApprovableDayOffApplications());

const ClockRequestListCard = () => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const groups = useTypedSelector(getPendingClockRequestsGroupedByDay);
  const requests = useRequests(askForClockRequests);
  const nameOf = (day: string) => {
    const date = momentFromDateSlash(momenttz, day);
    return isToday(date, momenttz) ? t('Today') : longDayLongDateDisplay(date);
  };
  return (
    <BaseListCard title={t('Unscheduled Clock In Requests')}>
      <View style={styles.list}>
        {groups.map(({day, data}) => (
          <View key={day}>
            <Text style={styles.day}>{nameOf(day)}</Text>
            {data.map(request => (
              <ClockRequestApprovalComponent key={request.id} clockRequest={request} />
            ))}
          </View>
        ))}
        {!groups.length && (
          <NoRequests {...requests} text={t('All good! There are no pending requests that needs your attention.')} />
        )}
      </View>
    </BaseListCard>
  );
};

const LeaveAppListCard = ({review}: Reviewed) => {
  const {t} = useTranslation();
  const applications = useTypedSelector(sltNextInLineApprovableApplicationsToDisplay);
  const requests = useRequests(askForLeave);
  return (
    <BaseListCard title={t('Leave Requests')}>
      <View style={styles.list}>
        {applications.map(application => (
          <LeaveAppItem key={application.id} application={application} review={review} />
        ))}
        {!applications.length && (
          <NoRequests {...requests} text={t('All clear! There are no pending requests that you need to attend to.')} />
        )}
      </View>
    </BaseListCard>
  );
};

interface Reviewed {
  /** Opens the review of an application. */
  review: (applicationId: string) => void;
}

const LeaveAppItem = ({application, review}: Reviewed & {application: DayOffApplication}) => {
  const {t} = useTranslation();
  const {id, userId, typeId, startDate, endDate, dayOffAdjustmentBalanceId} = application;
  const name = useTypedCachedSelector(getFirstNameFromId, {userId});
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  const group = useTypedCachedSelector(sltDayOffAdjustmentGroupByBalanceId, {
    dayOffAdjustmentBalanceId: dayOffAdjustmentBalanceId ?? '',
  });
  return (
    <View style={styles.row}>
      <UserIdAvatar userId={userId} size={theme.avatarSizes.regular} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Text style={styles.small}>{getDayOffApplicationPeriodString(startDate, endDate)}</Text>
        <Text numberOfLines={1} style={[styles.small, styles.type]}>
          {[type?.name, group?.reason && `(${group.reason})`].filter(Boolean).join(' ')}
        </Text>
      </View>
      <Button
        size={BUTTON_SIZES.SMALL}
        text={t('View')}
        accessibilityLabel={`${t('View')}, ${name}`}
        onPress={() => review(id)}
        style={styles.view}
      />
    </View>
  );
};

/** Loads the requests of a card, and again when the app comes back to the foreground. */
const useRequests = (ask: (dispatch: Dispatch) => Promise<unknown>) => {
  const dispatch = useDispatch<Dispatch>();
  const [answer, setAnswer] = useState<'awaited' | 'here' | 'missing'>('awaited');
  const load = useCallback(async () => {
    setAnswer('awaited');
    setAnswer((await ask(dispatch)) ? 'here' : 'missing');
  }, [dispatch, ask]);
  useEffect(() => void load(), [load]);
  useOnAppForeground(() => void load());
  return {answer, retry: () => void load()};
};

/** Replaces an empty list of requests. Says that there are none only if the service has said so. */
const NoRequests = ({answer, retry, text}: ReturnType<typeof useRequests> & {text: string}) => {
  const {t} = useTranslation();
  if (answer === 'awaited') return <Spinner />;
  if (answer === 'missing') return <NotLoadedLine text={t('This list could not be loaded.')} retry={retry} />;
  return <Text style={styles.none}>{text}</Text>;
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  tab: {gap: spacing.medium, padding: spacing.regular, paddingBottom: 50},
  list: {paddingHorizontal: spacing.small, paddingBottom: spacing.small},
  day: {marginTop: spacing.tiny, fontSize: fontSizes.milli, color: color.navy},
  none: {padding: spacing.regular, textAlign: 'center', color: color.gray1},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.mini, minHeight: 72},
  texts: {flex: 1},
  name: {fontFamily: fontFamily.semiBold},
  small: {fontSize: fontSizes.milli},
  type: {color: color.gray1},
  view: {minWidth: 60, borderRadius: 15, borderColor: color.navy, backgroundColor: color.navy},
});
