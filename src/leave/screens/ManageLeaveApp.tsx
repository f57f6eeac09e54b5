import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {Button, BUTTON_COLORS, BUTTON_SIZES} from '@/common/buttons/Button';
import {Field} from '@/common/forms/Field';
import {FramedInput} from '@/common/forms/FramedInput';
import {OnFocusEvents} from '@/common/hooks/focusEvents';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {LockedTipCard} from '@/common/labels/tipCards';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {HourField} from '@/common/leave/HourField';
import {LeaveHead} from '@/common/leave/LeaveHead';
import {useDayOffBalanceSummary} from '@/common/leave/useDayOffBalanceSummary';
import {useLeaveLock} from '@/common/leave/useLeaveLock';
import {EMPTY_IMAGES, EmptyState} from '@/common/placeholders/EmptyState';
import {NotLoadedLine} from '@/common/placeholders/NotLoaded';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {DayOffApplicationStatus, type DayOffApplication} from '@/model/leave';
import {getUpdating} from '@/store/leave/applicationSelectors';
import {daysLeftOf, isDayOffInLieuAdjustmentItem} from '@/store/leave/balances';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {SharedRoutes} from '@/store/navigation/routes';
import {ApplicationReason} from '../components/ApplicationReason';
import {DayTypeSummary} from '../components/DayTypeSummary';
import {LeaveProgress} from '../components/LeaveProgress';
import {useLeaveDecision} from '../components/useLeaveDecision';
import {useOpenApplication} from '../components/useOpenApplication';

/** Somebody's leave application, for the manager who decides on it. */
export const ManageLeaveApp = () => {
  const {t} = useTranslation();
  const {applicationId} = useScreenParams(SharedRoutes.MANAGE_LEAVE_APP);
  const application = useOpenApplication(applicationId);
  return application ? (
    <Review key={[applicationId, application.startDate, application.endDate].join()} application={application} />
  ) : (
    <EmptyState source={EMPTY_IMAGES.DEFAULT} subtitle={t('This leave request is no longer pending.')} />
  );
};

/** The days that are left of the leave's type, and the grant that the leave uses. */
const LeaveBalance = ({application}: {application: DayOffApplication}) => {
  const {t} = useTranslation();
  const {userId, typeId, startDate, dayOffAdjustmentBalanceId} = application;
  const {dayOffBalances, hasFailed, retry} = useDayOffBalanceSummary(userId, startDate);
  if (hasFailed) return <NotLoadedLine text={t('The leave balances could not be loaded.')} retry={retry} />;
  const entry = dayOffBalances?.[typeId];
  const daysLeft = t('Days Left: {{numDay}}', {numDay: dayOffBalances ? (daysLeftOf(entry) ?? '-') : '...'});
  const grants = isDayOffInLieuAdjustmentItem(entry) ? entry : [];
  const grant = grants.find(({id}) => id === dayOffAdjustmentBalanceId);
  return <Text style={styles.small}>{[daysLeft, grant?.reason].filter(Boolean).join(' | ')}</Text>;
};

const Review = ({application}: {application: DayOffApplication}) => {
  const {t} = useTranslation();
  const {bottom} = useSafeAreaInsets();
  const {userId, typeId, status, startDate, endDate} = application;
  const {isLocked, unlessLocked} = useLeaveLock(startDate);
  const isSending = useTypedSelector(getUpdating);
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  const {hours, firstNote, note, days, change, mayDecide, canAccept, isChanging, accept, decline} =
    useLeaveDecision(application);
  const canChangeDays = status !== DayOffApplicationStatus.APPROVED;
  return (
    <View style={styles.screen}>
      <OnFocusEvents screenName="Leave Application" />
      <KeyboardScreen isSending={isSending}>
        <LeaveHead userId={userId} startDate={startDate} endDate={endDate} typeId={typeId}>
          <LeaveBalance application={application} />
        </LeaveHead>
        {isLocked && <LockedTipCard />}
        {/* a manager who can't decide sees at once who can */}
        <LeaveProgress application={application} isInitiallyOpen={!mayDecide} />
        <Field title={t('Leave Days')}>
          <DayTypeSummary days={days} onChange={canChangeDays ? chosen => change({days: chosen}) : undefined} />
        </Field>
        <ApplicationReason application={application} />
        {firstNote ? (
          <Field title={t('1st Approver')}>
            <Text>{firstNote}</Text>
          </Field>
        ) : null}
        <HourField hours={hours} onChange={typed => change({hours: typed})} type={type} />
        <FramedInput
          multiline
          placeholder={t('Leave a reason for accepting or rejecting')}
          value={note}
          onChangeText={typed => change({note: typed})}
        />
      </KeyboardScreen>
      <View style={[styles.bar, {paddingBottom: bottom}]}>
        {isSending ? (
          <Spinner height={50} style={styles.spinner} />
        ) : (
          <>
            <Button
              text={isChanging ? t('Save') : t('Accept')}
              size={BUTTON_SIZES.FULL}
              disabled={!canAccept}
              onPress={unlessLocked(accept)}
            />
            <Button
              text={t('Decline')}
              color={BUTTON_COLORS.RED}
              size={BUTTON_SIZES.FULL}
              disabled={!mayDecide}
              onPress={unlessLocked(decline)}
            />
          </>
        )}
      </View>
    </View>
  );
};

const {color, fontSizes} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  small: {fontSize: fontSizes.milli, color: color.gray1},
  bar: {flexDirection: 'row', backgroundColor: color.white},
  spinner: {flex: 1},
});
