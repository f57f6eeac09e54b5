import type {ComponentProps} from 'react';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {CoinChip} from '../../components/coins';
import {RewardPicture} from './RewardPicture';

interface RewardHeadProps {
  source: ComponentProps<typeof RewardPicture>['source'];
  name: string;
  /** Left out for a brand, whose gift cards have prices of their own. */
  coins?: number;
}

/** The picture, name and price above the details of a reward. */
export const RewardHead = ({source, name, coins}: RewardHeadProps) => (
  <View style={styles.head}>
    <RewardPicture source={source} />
    <Text role="heading" style={styles.name}>
      {name}
    </Text>
    {coins !== undefined && <CoinChip coins={coins} />}
  </View>
);

const styles = StyleSheet.create({
  head: {alignItems: 'center', gap: theme.spacing.mini, padding: theme.spacing.medium},
  name: {maxWidth: '100%', textAlign: 'center', fontFamily: theme.fontFamily.semiBold, fontSize: 30, lineHeight: 38},
});
