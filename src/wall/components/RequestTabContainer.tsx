import {useState, type ReactElement} from 'react';
import {useTranslation} from 'react-i18next';
import {SectionList, StyleSheet, View} from 'react-native';
import {UserIdAvatar} from '@/common/avatars/UserIdAvatar';
import {Button, BUTTON_SIZES} from '@/common/buttons/Button';
import {ClockRequestApprovalComponent} from '@/common/clockRequests/ClockRequestApprovalComponent';
import {useNavigate} from '@/common/hooks/navigation';
import {useStackScreen} from '@/common/hooks/useStackScreen';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ListCardPart, ListCardTitle} from '@/common/info/BaseListCard';
import {WhenLoaded} from '@/common/placeholders/WhenLoaded';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {getDateKey, longDayLongDateDisplay, momentFromDateSlash} from '@/core/dates';
import type {DayOffApplication} from '@/model/leave';
import {sltNextInLineApprovableApplicationsToDisplay} from '@/store/leave/approvalSelectors';
import {getDayOffApplicationPeriodString} from '@/store/leave/dayTypes';
import {sltDayOffAdjustmentGroupByBalanceId, sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import type {LoadName} from '@/store/loads';
import {SharedRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz, sltToday} from '@/store/profile/orgTime';
import {getFirstNameFromId} from '@/store/team/selectors';
import {getPendingClockRequestsGroupedByDay} from '@/store/timesheet/requests/clockRequestSelectors';

/** The requests that wait for a manager's decision: clock-ins without a shift, and leave. */
export const RequestTabContainer = () => {
  const [folded, setFolded] = useState<readonly string[]>([]);
  const cards = [useClockRequestCard(), useLeaveCard()].map(({title, rows}) => {
    const isOpen = !folded.includes(title);
    const fold = () => setFolded(isOpen ? [...folded, title] : folded.filter(other => other !== title));
    return {title, isOpen, fold, data: isOpen ? rows : []};
  });
  return (
    <SectionList
      sections={cards}
      keyExtractor={({key}, index) => key ?? String(index)}
      renderSectionHeader={({section: {title, isOpen, fold}}) => (
        <ListCardPart isFirst isLast={!isOpen}>
          <ListCardTitle title={title} isOpen={isOpen} onPress={fold} />
        </ListCardPart>
      )}
      renderItem={({item}) => (
        <ListCardPart>
          <View style={styles.entry}>{item}</View>
        </ListCardPart>
      )}
      renderSectionFooter={({section: {isOpen}}) =>
        isOpen ? (
          <ListCardPart isLast>
            <View style={styles.end} />
          </ListCardPart>
        ) : null
      }
      stickySectionHeadersEnabled={false}
      windowSize={5}
      contentContainerStyle={styles.tab}
    />
  );
};

interface Card {
  title: string;
  /** Only those near the screen are drawn. Each has a key. */
  rows: readonly ReactElement[];
}

const useClockRequestCard = (): Card => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const today = useTypedSelector(sltToday);
  const groups = useTypedSelector(getPendingClockRequestsGroupedByDay);
  const nameOf = (day: string) => {
    const date = momentFromDateSlash(momenttz, day);
    return getDateKey(date) === today ? t('Today') : longDayLongDateDisplay(date);
  };
  const rows = groups.flatMap(({day, data}) => [
    <Text key={day} style={styles.day}>
      {nameOf(day)}
    </Text>,
    ...data.map(request => <ClockRequestApprovalComponent key={request.id} clockRequest={request} />),
  ]);
  const none = t('All good! There are no pending requests that needs your attention.');
  return {
    title: t('Unscheduled Clock In Requests'),
    rows: rows.length ? rows : [<NoRequests key="none" needs={['clockRequestsToDecide']} text={none} />],
  };
};

const useLeaveCard = (): Card => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const reviewScreen = useStackScreen(SharedRoutes.MANAGE_LEAVE_APP);
  const applications = useTypedSelector(sltNextInLineApprovableApplicationsToDisplay);
  const review = (applicationId: string) => reviewScreen && navigate(reviewScreen, {applicationId});
  const rows = applications.map(application => (
    <LeaveAppItem key={application.id} application={application} review={review} />
  ));
  const none = t('All clear! There are no pending requests that you need to attend to.');
  return {
    title: t('Leave Requests'),
    rows: rows.length ? rows : [<NoRequests key="none" needs={['leaveToDecide']} text={none} />],
  };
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

/** Replaces an empty list of requests. Says that there are none only if the service has said so. */
const NoRequests = ({needs, text}: {needs: readonly LoadName[]; text: string}) => (
  <WhenLoaded needs={needs}>
    <Text style={styles.none}>{text}</Text>
  </WhenLoaded>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  // beside the room that each card has above and below it
  tab: {paddingTop: spacing.tiny, paddingBottom: 38},
  entry: {paddingHorizontal: spacing.small},
  end: {height: spacing.small},
  day: {marginTop: spacing.tiny, fontSize: fontSizes.milli, color: color.navy},
  none: {padding: spacing.regular, textAlign: 'center', color: color.gray1},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.mini, minHeight: 72},
  texts: {flex: 1},
  name: {fontFamily: fontFamily.semiBold},
  small: {fontSize: fontSizes.milli},
  type: {color: color.gray1},
  view: {minWidth: 60, borderRadius: 15, borderColor: color.navy, backgroundColor: color.navy},
});
