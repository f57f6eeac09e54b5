import {useTranslation} from 'react-i18next';
import {useScreenParams} from '@/common/hooks/navigation';
import {EngageRoutes} from '@/store/navigation/routes';
import {RedemptionSuccess} from '../components/RedemptionSuccess';
import {getRewardImageSource} from '../components/RewardPicture';

/** Shown once the user has asked the organisation for a reward. */
export const EngagementRedemption = () => {
  const {t} = useTranslation();
  const {reward, returnRouteOnRedemptionComplete} = useScreenParams(EngageRoutes.ENGAGEMENT_REDEMPTION);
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
