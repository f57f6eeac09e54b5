import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import type {EngagementReward} from '@/model/reward';
import {RedemptionSuccess, type RedeemedParams} from '../components/RedemptionSuccess';
import {getRewardImageSource} from '../components/RewardPicture';

/** The organisation has been asked for a reward. */
export const EngagementRedemption = () => {
  const {t} = useTranslation();
  const {reward, returnRouteOnRedemptionComplete} =
    useRoute<RouteProp<{sent: RedeemedParams<EngagementReward>}, 'sent'>>().params;
  return (
    <RedemptionSuccess
      title={t('Your redemption request has been sent')}
      source={getRewardImageSource(reward)}
      name={reward.name}
      text={t(
        'Your HR will be notified on your redemption and will process your request soon. You can check the status in My Rewards.',
      )}
      returnRoute={returnRouteOnRedemptionComplete}
    />
  );
};
