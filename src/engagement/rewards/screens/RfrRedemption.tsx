import {useTranslation} from 'react-i18next';
import {useScreenParams} from '@/common/hooks/navigation';
import {EngageRoutes} from '@/store/navigation/routes';
import {RedemptionSuccess} from '../components/RedemptionSuccess';
import {getGiftCardImageSource} from '../components/RewardPicture';

/** Shown once the user has bought a gift card. */
export const RfrRedemption = () => {
  const {t} = useTranslation();
  const {reward, returnRouteOnRedemptionComplete} = useScreenParams(EngageRoutes.RFR_REDEMPTION);
  return (
    <RedemptionSuccess
      title={t('Your redemption is successful!')}
      source={getGiftCardImageSource(reward.productImage)}
      name={reward.name}
      text={t('Your redemption is successful! You can view this reward in “View My Rewards”. Enjoy your new reward!')}
      returnRoute={returnRouteOnRedemptionComplete}
    />
  );
};
