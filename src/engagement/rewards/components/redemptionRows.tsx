import {StyleSheet} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {RedemptionApplication, WogiVirtualCard} from '@/model/redemption';
import {EngagementCardList} from '../../components/EngagementCardList';
import {RedemptionApplicationStatus} from './RedemptionApplicationStatus';

interface RowProps<Item> {
  item: Item;
  onPress: () => void;
}

const Row = ({name, status, onPress}: Pick<RowProps<never>, 'onPress'> & RowValues) => (
  <Touchable onPress={onPress}>
    <EngagementCardList>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <RedemptionApplicationStatus status={status} />
    </EngagementCardList>
  </Touchable>
);
interface RowValues {
  name: string;
  status: RedemptionApplication['status'] | WogiVirtualCard['status'];
}

export const RewardRedemptionItem = ({item, onPress}: RowProps<RedemptionApplication>) => (
  <Row name={item.rewardName} status={item.status} onPress={onPress} />
);
export const RFRRedeemedRewardItem = ({item, onPress}: RowProps<WogiVirtualCard>) => (
  <Row name={item.productDetail.name} status={item.status} onPress={onPress} />
);

const styles = StyleSheet.create({name: {flex: 1, fontSize: theme.fontSizes.milli}});
