import {useTranslation} from 'react-i18next';
import {useNavigate} from '@/common/hooks/navigation';
import {Typography} from '@/common/Typography';
import type {EngagementReward, WogiProductLine} from '@/model/reward';
import {isOutOfStock} from '@/store/engagement/rewards/rewardSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {CoinAmount} from '../../components/coins';
import {getGiftCardImageSource, getRewardImageSource} from './RewardPicture';
import {RewardRow} from './RewardRow';
import {useOpenReward} from './useOpenReward';

const Description = ({text}: {text?: string | null}) => {
  const {t} = useTranslation();
  return <Typography.BodyS numberOfLines={2}>{text || t('No description added.')}</Typography.BodyS>;
};

/** A reward of the organisation, in the catalogue. */
export const RewardItem = ({item}: {item: EngagementReward}) => {
  const open = useOpenReward();
  return (
    <RewardRow
      source={getRewardImageSource(item)}
      name={item.name}
      isOutOfStock={isOutOfStock(item)}
      onPress={() => open(item, EngageRoutes.ENGAGE_REWARDS)}
    >
      <Description text={item.description} />
      <CoinAmount coins={item.redemptionCost} />
    </RewardRow>
  );
};

/** A brand of gift cards, in the catalogue. */
export const RFRBrandItem = ({item}: {item: WogiProductLine}) => {
  const navigate = useNavigate();
  return (
    <RewardRow
      source={getGiftCardImageSource(item.brandLogo)}
      name={item.name}
      onPress={() => navigate(EngageRoutes.RFR_VOUCHER_LIST, {productLine: item})}
    >
      <Description text={item.description} />
    </RewardRow>
  );
};
