import type {ComponentProps, ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {EngagementCardList} from '../../components/EngagementCardList';
import {RewardPicture} from './RewardPicture';

export const OutOfStockLabel = () => {
  const {t} = useTranslation();
  return (
    <Text numberOfLines={1} style={styles.outOfStock}>
      {t('Out of Stock')}
    </Text>
  );
};

interface RewardRowProps {
  source: ComponentProps<typeof RewardPicture>['source'];
  name: string;
  isOutOfStock?: boolean;
  onPress: () => void;
  /** Shown below the name. */
  children?: ReactNode;
}

/** An entry of the catalogue. */
export const RewardRow = ({source, name, isOutOfStock = false, onPress, children}: RewardRowProps) => (
  <Touchable disabled={isOutOfStock} onPress={onPress}>
    <EngagementCardList isDisabled={isOutOfStock}>
      <View>
        <RewardPicture source={source} />
        {isOutOfStock && <OutOfStockLabel />}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        {children}
      </View>
    </EngagementCardList>
  </Touchable>
);

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  texts: {flex: 1, gap: spacing.micro},
  name: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
  outOfStock: {
    position: 'absolute',
    left: 0,
    bottom: 10,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderTopRightRadius: 5,
    borderBottomRightRadius: 5,
    fontFamily: fontFamily.semiBold,
    fontSize: fontSizes.milli,
    color: color.white,
    backgroundColor: color.red,
  },
});
