import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useCurrencyFormatter} from '@/common/hooks/useCurrencyFormatter';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {theme} from '@/common/theme';
import {EngagementRewardType} from '@/model/reward';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {humanizeRewardStatus, humanizeRewardType} from '@/store/engagement/rewards/rewardLabels';
import {sltAvailableEngagementRewardList} from '@/store/engagement/rewards/rewardSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {RedeemButton} from '../components/RedeemButton';
import {useShowSuccess} from '../components/RedemptionSuccess';
import {RewardHead} from '../components/RewardHead';
import {getRewardImageSource} from '../components/RewardPicture';

/** A reward that the organisation itself gives for coins. */
export const RewardDetails = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const {item: opened, returnRouteOnRedemptionComplete} = useScreenParams(EngageRoutes.REWARD_DETAILS);
  // the screen was opened with a copy, which is all there is once the reward has left the list
  const item = useTypedSelector(sltAvailableEngagementRewardList).find(({id}) => id === opened.id) ?? opened;
  const {getFormattedCurrency} = useCurrencyFormatter();
  const showSuccess = useShowSuccess(EngageRoutes.ENGAGEMENT_REDEMPTION, t('Your redemption request has been sent'));
  const confirm = () =>
    dispatch(
      showModalAction(ModalTypes.CONFIRM_REDEEM_MODAL, {
        reward: item,
        onSuccess: () => showSuccess({reward: item, returnRouteOnRedemptionComplete}),
      }),
    );
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <RewardHead source={getRewardImageSource(item)} name={item.name} coins={item.redemptionCost} />
      <BorderedRowItem header={t('Description')} content={item.description || t('No description provided')} />
      <BorderedRowItem header={t('Reward Type')} content={humanizeRewardType(item.type, t)} />
      {item.type === EngagementRewardType.CASH && (
        <BorderedRowItem
          header={t('Cash Amount')}
          content={item.cashRewardAmount ? getFormattedCurrency(item.cashRewardAmount) : ''}
        />
      )}
      <BorderedRowItem header={t('Status')} content={humanizeRewardStatus(item.status, t)} />
      <RedeemButton cost={item.redemptionCost} confirm={confirm} />
    </ScrollView>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
