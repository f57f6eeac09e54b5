import {StyleSheet, View} from 'react-native';
import {Circle, Path} from 'react-native-svg';
import {drawing} from '@/common/pictures/drawing';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';

const Coin = drawing(
  24,
  24,
  <>
    <Circle cx={12} cy={12} r={11} fill="#D9A94F" />
    <Circle cx={12} cy={12} r={8.5} fill={theme.color.yellow} />
    <Path
      d="M15 9.2c-.5-1-1.6-1.5-3-1.5-1.7 0-2.9.8-2.9 2.1 0 2.9 6 1.5 6 4.4 0 1.3-1.3 2.1-3.1 2.1-1.5 0-2.6-.6-3.1-1.6M12 6v12"
      stroke={theme.color.navy}
      strokeWidth={1.6}
      strokeLinecap="round"
      fill="none"
    />
  </>,
);

export const PlumoraCoin = ({size = 15}: {size?: number}) => <Coin size={size} />;

interface CoinAmountProps {
  /** Undefined while the number is unknown. */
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

/** A price on a tinted ground. */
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
