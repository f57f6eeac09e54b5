import {StyleSheet} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {RedemptionApplication, WogiVirtualCard} from '@/model/redemption';
import {EngagementCardList} from '../../components/EngagementCardList';
import {RedemptionApplicationStatus} from './RedemptionApplicationStatus';

interface ItemProps<Item> {
  item: Item;
  onPress: () => void;
}

export const RewardRedemptionItem = ({item, onPress}: ItemProps<RedemptionApplication>) => (
  <Row name={item.rewardName} status={item.status} onPress={onPress} />
);
export const RFRRedeemedRewardItem = ({item, onPress}: ItemProps<WogiVirtualCard>) => (
  <Row name={item.productDetail.name} status={item.status} onPress={onPress} />
);

interface RowProps {
  name: string;
  status: (RedemptionApplication | WogiVirtualCard)['status'];
  onPress: () => void;
}
const Row = ({name, status, onPress}: RowProps) => (
  <Touchable onPress={onPress}>
    <EngagementCardList>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <RedemptionApplicationStatus status={status} />
    </EngagementCardList>
  </Touchable>
);

const styles = StyleSheet.create({name: {flex: 1, fontSize: theme.fontSizes.milli}});
