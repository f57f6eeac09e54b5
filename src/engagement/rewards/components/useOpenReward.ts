import {useNavigate} from '@/common/hooks/navigation';
import {EngagementRewardType, type EngagementReward} from '@/model/reward';
import {EngageRoutes} from '@/store/navigation/routes';
import {useComingSoon} from '../../components/useComingSoon';

/** The ids of two rewards that only announce vouchers of partners. */
const PARTNERS = ['grab-voucher-id', 'ntuc-id'];

/** Returns a function that opens the details of a reward. If nobody can redeem it yet, it is announced instead. */
export const useOpenReward = () => {
  const navigate = useNavigate();
  const announce = useComingSoon();
  return (item: EngagementReward, returnRouteOnRedemptionComplete?: typeof EngageRoutes.ENGAGE_REWARDS) => {
    if (PARTNERS.includes(item.id)) announce('PARTNER_VOUCHER');
    else if (item.type === EngagementRewardType.OIL) announce('OIL');
    else navigate(EngageRoutes.REWARD_DETAILS, {item, returnRouteOnRedemptionComplete});
  };
};
