import {useRoute, type RouteProp} from '@react-navigation/native';
import {useTranslation} from 'react-i18next';
import type {WogiProduct} from '@/model/reward';
import {RedemptionSuccess, type RedeemedParams} from '../components/RedemptionSuccess';
import {getGiftCardImageSource} from '../components/RewardPicture';

/** A gift card has been bought. */
export const RfrRedemption = () => {
  const {t} = useTranslation();
  const {reward, returnRouteOnRedemptionComplete} =
    useRoute<RouteProp<{bought: RedeemedParams<WogiProduct>}, 'bought'>>().params;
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
