import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Coin} from './pictures';

export const PlumoraCoin = ({size = 15}: {size?: number}) => <Coin size={size} />;

interface CoinAmountProps {
  /** Left out while it isn't known. */
  coins?: number | string;
  size?: number;
  fontSize?: number;
}

export const CoinAmount = ({coins, size = 16, fontSize = theme.fontSizes.base}: CoinAmountProps) => (
  <View style={styles.row}>
    <PlumoraCoin size={size} />
    {coins !== undefined && <Text style={[styles.amount, {fontSize}]}>{coins}</Text>}
  </View>
);

/** What something costs, on a ground of its own. */
export const CoinChip = ({coins}: {coins: number}) => (
  <View style={styles.chip}>
    <CoinAmount coins={coins} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  amount: {fontFamily: theme.fontFamily.semiBold},
  chip: {paddingVertical: 6, paddingHorizontal: 12, borderRadius: 8, backgroundColor: 'rgba(80,217,205,0.1)'},
});
