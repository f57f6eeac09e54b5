import {useIsFocused} from '@react-navigation/native';
import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {ButtonStatus, RoundedButton} from '@/common/buttons/RoundedButton';
import {useScreenParams} from '@/common/hooks/navigation';
import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {theme} from '@/common/theme';
import {monthYearDisplay} from '@/core/dates';
import type {RedemptionApplication} from '@/model/redemption';
import {EngagementRewardType} from '@/model/reward';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {fetchRewardRedemptionHistoryByApplicationId} from '@/store/engagement/actions';
import {
  sltIsCancellingRedemption,
  sltOwnRewardRedemptionApplications,
  sltRewardRedemptionApplicationLatestHistory,
} from '@/store/engagement/rewards/redemptionSelectors';
import {generateApplicationHistoryRemark, humanizeRewardType} from '@/store/engagement/rewards/rewardLabels';
import {EngageRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltUserByIdOrCurrUser} from '@/store/team/selectors';
import {EmptyStateContainer} from '../../components/emptyStates';
import {RewardHead} from '../components/RewardHead';
import {getRewardRedemptionImageSource} from '../components/RewardPicture';
import {StatusWithNote} from '../components/StatusWithNote';

/** A reward that the user has asked the organisation for. */
export const RedemptionDetails = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const {redemptionApplicationId} = useScreenParams(EngageRoutes.REDEMPTION_DETAILS);
  const application = useTypedSelector(sltOwnRewardRedemptionApplications)[redemptionApplicationId];
  useEffect(() => {
    if (isFocused && application) dispatch(fetchRewardRedemptionHistoryByApplicationId.request(application.id));
  }, [dispatch, isFocused, application]);
  return application ? (
    <Application application={application} />
  ) : (
    <EmptyStateContainer text={t('You have no redemption request.')} />
  );
};

const Application = ({application}: {application: RedemptionApplication}) => {
  const {t} = useTranslation();
  const {id, rewardName, rewardDescription, rewardType, rewardCoinsCost, cashRewardAmount, status} = application;
  const latest = useTypedSelector(sltRewardRedemptionApplicationLatestHistory);
  const author = useTypedCachedSelector(sltUserByIdOrCurrUser, {userId: latest.createdBy ?? ''});
  const {getFormattedCurrency} = useCurrencyFormatter();
  const note = useNote(application);
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <RewardHead source={getRewardRedemptionImageSource(application)} name={rewardName} coins={rewardCoinsCost} />
      <BorderedRowItem header={t('Description')} content={rewardDescription || t('No description provided')} />
      <BorderedRowItem header={t('Reward Type')} content={humanizeRewardType(rewardType, t)} />
      {rewardType === EngagementRewardType.CASH && (
        <BorderedRowItem header={t('Cash Amount')} content={getFormattedCurrency(cashRewardAmount ?? 0)} />
      )}
      <BorderedRowItem header={t('Redemption Status')} content={<StatusWithNote status={status} note={note} />} />
      <BorderedRowItem header={t('Remarks')} content={generateApplicationHistoryRemark(latest, author, t)} />
      {status === 'PENDING' && <CancelButton redemptionApplicationId={id} />}
    </ScrollView>
  );
};

const useNote = ({status, rewardType, payrunMonth, payrunYear}: RedemptionApplication) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const isCash = rewardType === EngagementRewardType.CASH;
  const hasPayrun = payrunMonth && payrunYear;
  const formattedPayrunPeriod = hasPayrun ? monthYearDisplay(momenttz({year: payrunYear, month: payrunMonth - 1})) : '';
  switch (status) {
    case 'PENDING':
      return t('Note: You can check with the admin to find out more on the redemption status.');
    case 'APPROVED':
      return isCash
        ? t('Note: Your admin will be processing this cash reward in your {{formattedPayrunPeriod}} payroll.', {
            formattedPayrunPeriod,
          })
        : t('Note: Your reward has been approved but you have yet to receive it. The approver will contact you.');
    case 'FULFILLED':
      return isCash
        ? t('Note: This cash reward will be reflected in your {{formattedPayrunPeriod}} payroll.', {
            formattedPayrunPeriod,
          })
        : undefined;
    default:
      return undefined;
  }
};

const CancelButton = ({redemptionApplicationId}: {redemptionApplicationId: string}) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const isCancelling = useTypedSelector(sltIsCancellingRedemption);
  return (
    <RoundedButton
      long
      status={ButtonStatus.GRAY}
      text={isCancelling ? t('Processing...') : t('Cancel Request')}
      disabled={isCancelling}
      onPress={() => dispatch(showModalAction(ModalTypes.CANCEL_REWARD_REDEMPTION_MODEL, {redemptionApplicationId}))}
      style={styles.cancel}
    />
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  cancel: {marginVertical: theme.spacing.medium},
});
