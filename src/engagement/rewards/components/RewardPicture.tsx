import type {ComponentType} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';
import {LoadingImage} from '@/common/files/LoadingImage';
import type {PictureProps} from '@/common/pictures/drawing';
import {theme} from '@/common/theme';
import type {RedemptionApplication} from '@/model/redemption';
import {EngagementRewardType, type EngagementReward} from '@/model/reward';
import {EmptyCashRewards, EmptyRewards} from './rewardPlaceholders';

/** The link of a picture, or a drawing in its place. */
type PictureSource = string | ComponentType<PictureProps>;

const sourceOf = (link: string | null | undefined, type?: EngagementRewardType): PictureSource =>
  link || (type === EngagementRewardType.CASH ? EmptyCashRewards : EmptyRewards);

export const getRewardImageSource = ({imageUrl, type}: Pick<EngagementReward, 'imageUrl' | 'type'>) =>
  sourceOf(imageUrl, type);
export const getRewardRedemptionImageSource = ({
  rewardImageUrl,
  rewardType,
}: Pick<RedemptionApplication, 'rewardImageUrl' | 'rewardType'>) => sourceOf(rewardImageUrl, rewardType);
/** For a gift card or its brand. */
export const getGiftCardImageSource = (link: string | null | undefined) => sourceOf(link);

interface RewardPictureProps {
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
}

export const RewardPicture = ({source: Source, style}: RewardPictureProps) =>
  typeof Source === 'string' ? (
    <LoadingImage uri={Source} style={[styles.picture, style]} />
  ) : (
    <View style={[styles.picture, styles.drawing, style]}>
      <Source size={100} />
    </View>
  );

const styles = StyleSheet.create({
  picture: {
    width: 100,
    height: 100,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 10,
  },
  drawing: {backgroundColor: theme.color.teal2},
});
