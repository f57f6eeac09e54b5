import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import {useNavigate} from '@/common/hooks/navigation';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {EngagementReward, WogiProductLine} from '@/model/reward';
import {isOutOfStock} from '@/store/engagement/rewards/rewardSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {useOpenReward} from '../rewards/components/RewardItem';
import {getGiftCardImageSource, getRewardImageSource, RewardPicture} from '../rewards/components/RewardPicture';
import {OutOfStockLabel} from '../rewards/components/RewardRow';
import {CoinAmount} from './coins';

interface GridCardProps {
  onPress: () => void;
  isDisabled?: boolean;
  children: ReactNode;
}

/** One of two cards that share a row of the home screen. */
export const GridCard = ({onPress, isDisabled = false, children}: GridCardProps) => (
  <Touchable disabled={isDisabled} onPress={onPress} style={[styles.card, isDisabled && styles.disabled]}>
    {children}
    {isDisabled && <View style={styles.veil} />}
  </Touchable>
);

export const GridRow = ({children}: {children: ReactNode}) => <View style={styles.row}>{children}</View>;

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

const {color, fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'space-between'},
  card: {
    // a single one keeps its half
    width: '48%',
    alignItems: 'center',
    gap: spacing.tiny,
    paddingBottom: spacing.mini,
    borderWidth: 1,
    borderRadius: 7,
    borderColor: color.gray3,
    backgroundColor: color.white,
  },
  disabled: {borderColor: color.gray2},
  veil: {...StyleSheet.absoluteFill, borderRadius: 7, backgroundColor: 'rgba(249,249,249,0.5)'},
  top: {alignSelf: 'stretch'},
  picture: {width: '100%', height: 150, borderRadius: 0, borderTopLeftRadius: 6, borderTopRightRadius: 6},
  name: {paddingHorizontal: spacing.tiny, fontFamily: fontFamily.semiBold},
});
