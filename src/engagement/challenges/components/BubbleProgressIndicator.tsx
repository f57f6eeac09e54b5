import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';

const {color} = theme;
const MOST_BUBBLES = 5;

interface BubbleProgressIndicatorProps {
  numOfMilestones: number;
  participantMilestone: number;
  /** For a challenge whose progress is counted only at its end. */
  isGreyedOut?: boolean;
  isQualified?: boolean;
}

/** A line with a bubble for each milestone. Those that are reached have a tick. */
export const BubbleProgressIndicator = ({
  numOfMilestones,
  participantMilestone,
  isGreyedOut = false,
  isQualified = true,
}: BubbleProgressIndicatorProps) => {
  const {t} = useTranslation();
  const isDrawable = numOfMilestones >= 1 && numOfMilestones <= MOST_BUBBLES;
  const count = isDrawable ? numOfMilestones : 1;
  const isKnown = isDrawable && !isGreyedOut && isQualified && participantMilestone <= numOfMilestones;
  const reached = isKnown ? Math.max(participantMilestone, 0) : 0;
  const fill = reached === count ? color.turquoise : color.yellow;
  const ground = isGreyedOut ? color.gray4 : color.white;
  return (
    <View
      role="progressbar"
      aria-label={t('Current Progress')}
      aria-valuemax={count}
      aria-valuenow={reached}
      style={styles.way}
    >
      {Array.from({length: count}, (_, place) => {
        const isReached = place < reached;
        const look = isReached
          ? {backgroundColor: fill, borderColor: fill}
          : {backgroundColor: ground, borderColor: color.gray3};
        return (
          <View key={place} style={styles.stretch}>
            <View style={[styles.line, {backgroundColor: look.borderColor}]} />
            <View style={[styles.bubble, look]}>
              {isReached && <Icon name="check" size={14} color={color.white} />}
            </View>
          </View>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  way: {flexDirection: 'row', alignSelf: 'stretch'},
  stretch: {flex: 1, flexDirection: 'row', alignItems: 'center'},
  line: {flex: 1, height: 4},
  bubble: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 12},
});
