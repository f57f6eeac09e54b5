import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {useDispatch} from 'react-redux';
import {Button, BUTTON_COLORS, BUTTON_SIZES} from '@/common/buttons/Button';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {Field} from '@/common/forms/Field';
import {FramedInput} from '@/common/forms/FramedInput';
import {OnFocusEvents} from '@/common/hooks/focusEvents';
import {useCloseForm} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {LockedTipCard} from '@/common/labels/tipCards';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {HourField, isHoursValid} from '@/common/leave/HourField';
import {LeaveHead} from '@/common/leave/LeaveHead';
import {useDayOffBalanceSummary} from '@/common/leave/useDayOffBalanceSummary';
import {useLeaveLock} from '@/common/leave/useLeaveLock';
import {EMPTY_IMAGES, EmptyState} from '@/common/placeholders/EmptyState';
import {Spinner} from '@/common/placeholders/Spinner';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {DayOffApplicationStatus, type DayOffApplication, type DayTypesByDate} from '@/model/leave';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {getUpdating, sltDayOffApplicationFromId} from '@/store/leave/applicationSelectors';
import {approveDayOffApplication, rejectDayOffApplication} from '@/store/leave/approvals';
import {canUpdatePendingApplicationAsFirstApprover, sltHasApprovalRights} from '@/store/leave/approvers';
import {daysLeftOf, isDayOffInLieuAdjustmentItem} from '@/store/leave/balances';
import {byDate} from '@/store/leave/dayTypes';
import {sltDayOffTypeFromId} from '@/store/leave/leaveTypeSelectors';
import {fetchDayOffApplications} from '@/store/leave/operations';
import type {Dispatch} from '@/store/storeAccess';
import {sltOrgUserDetailKeyByUserId} from '@/store/team/selectors';
import {ApplicationReason} from '../components/ApplicationReason';
import {DayTypeSummary} from '../components/DayTypeSummary';
import {LeaveProgress} from '../components/LeaveProgress';
import type {LeaveRoute} from './EditDayOffApplication';

const {APPROVED, REJECTED} = DayOffApplicationStatus;

const useApprovalRights = (application: DayOffApplication) => {
  const employment = useTypedSelector(sltOrgUserDetailKeyByUserId)[application.userId];
  const isFirst = useTypedCachedSelector(sltHasApprovalRights, {
    application,
    approvalGroup: employment?.firstDayOffApprovalGroup,
    approverId: employment?.firstDayOffApproverId,
  });
  const isSecond = useTypedCachedSelector(sltHasApprovalRights, {
    application,
    approvalGroup: employment?.secondDayOffApprovalGroup,
    approverId: employment?.secondDayOffApproverId,
  });
  return {isSecond, mayDecide: isSecond || (isFirst && !application.secondApprovedAt)};
};

const Review = ({application}: {application: DayOffApplication}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {bottom} = useSafeAreaInsets();
  const close = useCloseForm();
  const {id, userId, typeId, status, startDate, endDate} = application;
  const {isSecond, mayDecide} = useApprovalRights(application);
  const {isLocked, unlessLocked} = useLeaveLock(startDate);
  const isSending = useTypedSelector(getUpdating);
  const type = useTypedCachedSelector(sltDayOffTypeFromId, {typeId});
  const {dayOffBalances} = useDayOffBalanceSummary(userId, startDate);

  const entry = dayOffBalances?.[typeId];
  const daysLeft = t('Days Left: {{numDay}}', {numDay: daysLeftOf(entry) ?? '-'});
  const grants = isDayOffInLieuAdjustmentItem(entry) ? entry : [];
  const grant = grants.find(balance => balance.id === application.dayOffAdjustmentBalanceId);

  const storedHours = String(application.hoursPerDay ?? 0);
  const storedNote = (status === REJECTED ? application.rejectingReason : application.approvingReason) ?? '';
  const [changes, setChanges] = useState<{hours?: string; note?: string; days?: DayTypesByDate}>({});
  const change = (more: typeof changes) => setChanges(held => ({...held, ...more}));
  const {hours = storedHours, note = storedNote, days = byDate(application.dayTypeBreakdowns)} = changes;

  const isApproved = status === APPROVED;
  const isChanging = isApproved || canUpdatePendingApplicationAsFirstApprover(application, isSecond);
  const isUnchanged = isApproved && hours === storedHours && note === storedNote;
  const canAccept = mayDecide && isHoursValid(hours) && status !== REJECTED && !isUnchanged;

  const approve = () => {
    const approval = {hoursPerDay: Number(hours), approvingReason: note, dayTypeBreakdowns: Object.values(days)};
    void dispatch(approveDayOffApplication(id, userId, approval, isChanging, close));
  };
  const accept = () => {
    if (isChanging) return approve();
    dispatch(
      showModalAction(ModalTypes.GENERIC_MODAL, {
        title: t('Accept Leave?'),
        description: t('Hurray, your staff earned a good break! Proceed to accept leave request?'),
        buttonText: t('Accept'),
        buttonPress: approve,
      }),
    );
  };
  const decline = () =>
    dispatch(
      showModalAction(ModalTypes.GENERIC_MODAL, {
        title: t('Decline Leave?'),
        description: t("Oh dear, you're about to decline a leave. Proceed to do so?"),
        buttonText: t('Decline'),
        buttonStatus: ButtonStatus.REJECTED,
        buttonPress: () => void dispatch(rejectDayOffApplication(id, note, close)),
      }),
    );

  return (
    <View style={styles.screen}>
      <OnFocusEvents screenName="Leave Application" />
      <KeyboardScreen>
        <LeaveHead userId={userId} startDate={startDate} endDate={endDate} typeId={typeId}>
          <Text style={styles.small}>{[daysLeft, grant?.reason].filter(Boolean).join(' | ')}</Text>
        </LeaveHead>
        {isLocked && <LockedTipCard />}
        {/* whoever may not decide sees at once who may */}
        <LeaveProgress application={application} isInitiallyOpen={!mayDecide} />
        <Field title={t('Leave Days')}>
          <DayTypeSummary days={days} onChange={isApproved ? undefined : chosen => change({days: chosen})} />
        </Field>
        <ApplicationReason application={application} />
        <HourField hours={hours} onChange={typed => change({hours: typed})} type={type} />
        <FramedInput
          multiline
          accessibilityLabel={t('Leave a reason for accepting or rejecting')}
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

/** Somebody's leave application, for the manager who decides on it. */
export const ManageLeaveApp = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {applicationId} = useRoute<LeaveRoute>().params;
  const application = useTypedCachedSelector(sltDayOffApplicationFromId, {applicationId});
  const {userId, startDate: start, endDate: end} = application ?? {};
  // other managers may have decided meanwhile, and the person may have moved the leave to other days
  useEffect(() => {
    if (!userId) return;
    void dispatch(fetchDayOffApplications({userId, start, end}));
    void dispatch(fetchDayOffApplications({userId, pending: true}));
  }, [dispatch, userId, start, end]);
  return application ? (
    <Review key={[applicationId, start, end].join()} application={application} />
  ) : (
    <EmptyState source={EMPTY_IMAGES.DEFAULT} subtitle={t('This leave request is no longer pending.')} />
  );
};

const {color, fontSizes} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  small: {fontSize: fontSizes.milli, color: color.gray1},
  bar: {flexDirection: 'row', backgroundColor: color.white},
  spinner: {flex: 1},
});
