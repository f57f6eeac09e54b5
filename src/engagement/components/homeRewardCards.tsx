import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementReward, WogiProductLine} from '@/model/reward';
import {isOutOfStock} from '@/store/engagement/rewards/rewardSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {getGiftCardImageSource, getRewardImageSource, RewardPicture} from '../rewards/components/RewardPicture';
import {OutOfStockLabel} from '../rewards/components/RewardRow';
import {useOpenReward} from '../rewards/components/useOpenReward';
import {CoinAmount} from './coins';
import {GridCard} from './GridCard';

export const RewardCard = ({item}: {item: EngagementReward}) => {
  const open = useOpenReward();
  const isGone = isOutOfStock(item);
  return (
    <GridCard isDisabled={isGone} onPress={() => open(item)}>
      <View style={styles.top}>
        <RewardPicture source={getRewardImageSource(item)} style={styles.picture} />
        {isGone && <OutOfStockLabel />}
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {item.name}
      </Text>
      <CoinAmount coins={item.redemptionCost} />
    </GridCard>
  );
};

export const BrandCard = ({item}: {item: WogiProductLine}) => {
  const navigate = useNavigate();
  return (
    <GridCard onPress={() => navigate(EngageRoutes.RFR_VOUCHER_LIST, {productLine: item})}>
      <RewardPicture source={getGiftCardImageSource(item.brandLogo)} style={styles.picture} />
      <Text numberOfLines={1} style={styles.name}>
        {item.name}
      </Text>
    </GridCard>
  );
};

const styles = StyleSheet.create({
  top: {alignSelf: 'stretch'},
  picture: {width: '100%', height: 150, borderRadius: 0, borderTopLeftRadius: 6, borderTopRightRadius: 6},
  name: {paddingHorizontal: theme.spacing.tiny, fontFamily: theme.fontFamily.semiBold},
});
