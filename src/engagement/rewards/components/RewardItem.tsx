import {useTranslation} from 'react-i18next';
import {useNavigate} from '@/common/hooks/navigation';
import {Typography} from '@/common/Typography';
import {EngagementRewardType, type EngagementReward, type WogiProductLine} from '@/model/reward';
import {isOutOfStock} from '@/store/engagement/rewards/rewardSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {CoinAmount} from '../../components/coins';
import {useComingSoon} from '../../components/EngagementComingSoonModal';
import {getGiftCardImageSource, getRewardImageSource} from './RewardPicture';
import {RewardRow} from './RewardRow';

const Description = ({text}: {text?: string | null}) => {
  const {t} = useTranslation();
  return <Typography.BodyS numberOfLines={2}>{text || t('No description added.')}</Typography.BodyS>;
};

/** Stand for the vouchers of partners until there are some. */
const PARTNERS = ['grab-voucher-id', 'ntuc-id'];

/** Opens a reward of the organisation, or announces it where it is yet to come. */
export const useOpenReward = () => {
  const navigate = useNavigate();
  const announce = useComingSoon();
  return (item: EngagementReward, returnRouteOnRedemptionComplete?: typeof EngageRoutes.ENGAGE_REWARDS) => {
    if (PARTNERS.includes(item.id)) announce('PARTNER_VOUCHER');
    else if (item.type === EngagementRewardType.OIL) announce('OIL');
    else navigate(EngageRoutes.REWARD_DETAILS, {item, returnRouteOnRedemptionComplete});
  };
};

/** Something that the organisation itself gives. */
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

/** A brand of gift cards. */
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
