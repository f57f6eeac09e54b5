import type {TFunction} from 'i18next';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ProgressBar} from '@/common/info/ProgressBar';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {EngagementChallengeRuleType, ChallengeTier} from '@/model/challenge';
import {tierOf} from '@/store/engagement/challenges/challengeRules';
import {getChallengeProgressShortText} from '@/store/engagement/challenges/challengeTexts';

const {color, fontFamily, fontSizes, spacing} = theme;
const start: ChallengeTier = {milestone: 0, minThreshold: 0, coins: 0};

/** The progress from one milestone to the next, in percent. It can be `NaN` if there are none. */
const getShare = (progress: number, from: number, to: number) => {
  const share = Math.min(Math.round(((progress - from) * 100) / (to - from)), 100);
  // rounding must not make it 100 before the milestone is reached
  return progress < to ? Math.min(share, 99) : share;
};

const getEncouragementText = ({
  barProgress,
  participantMilestone,
  maxMilestone,
  t,
}: {
  barProgress: number;
  participantMilestone: number;
  maxMilestone: number;
  t: TFunction;
}) => {
  if (barProgress < 50) {
    return participantMilestone > 0
      ? t('You’re on the next milestone! Keep going to get better rewards!')
      : t("Let's get going!");
  }
  if (barProgress < 100) return t("You're almost at the next milestone!");
  return barProgress === 100 && participantMilestone === maxMilestone
    ? t('You’ve hit the highest milestone. Amazing work!')
    : '';
};

interface MilestoneCircleProps {
  milestoneNumber: number;
  isFilled: boolean;
  position: 'left' | 'right';
  isMaxMilestoneHit: boolean;
}
const MilestoneCircle = ({milestoneNumber, isFilled, position, isMaxMilestoneHit}: MilestoneCircleProps) => {
  const ink = isMaxMilestoneHit ? color.turquoise : color.yellow;
  return (
    <View style={[styles.circle, {[position]: 0, borderColor: ink, backgroundColor: isFilled ? ink : color.white}]}>
      <Text style={[styles.number, isFilled && styles.filledNumber]}>{milestoneNumber}</Text>
    </View>
  );
};

interface ProgressBarBetweenMilestonesProps {
  ruleType: EngagementChallengeRuleType;
  participantProgress: number;
  participantMilestone: number;
  rewards: readonly ChallengeTier[];
  isQualified?: boolean;
}

/** A bar from the milestone that the user has reached to the next one. */
export const ProgressBarBetweenMilestones = ({
  ruleType,
  rewards,
  isQualified = true,
  ...participant
}: ProgressBarBetweenMilestonesProps) => {
  const {t} = useTranslation();
  const progress = isQualified ? participant.participantProgress : 0;
  const milestone = isQualified ? participant.participantMilestone : 0;
  const isMaxMilestoneHit = milestone === rewards.length;
  const next = isMaxMilestoneHit ? milestone : milestone + 1;
  const lower = tierOf(rewards, next - 1) ?? start;
  const upper = tierOf(rewards, next) ?? lower;
  const share = getShare(progress, lower.minThreshold, upper.minThreshold);
  const encouragement = getEncouragementText({
    barProgress: share,
    participantMilestone: milestone,
    maxMilestone: rewards.length,
    t,
  });
  const isFull = share === 100;
  return (
    <View style={styles.block}>
      <View style={styles.bar}>
        <ProgressBar height={16} percentageFilled={Math.max(share, 0)} completed={isFull} />
        {next > 1 && (
          <MilestoneCircle isFilled position="left" milestoneNumber={next - 1} isMaxMilestoneHit={isMaxMilestoneHit} />
        )}
        <MilestoneCircle
          position="right"
          milestoneNumber={next}
          isFilled={isFull}
          isMaxMilestoneHit={isMaxMilestoneHit}
        />
      </View>
      <Text style={styles.caption}>
        {`${getChallengeProgressShortText({ruleType, participantProgress: progress, t})} ${encouragement}`.trim()}
      </Text>
    </View>
  );
};

const CIRCLE = 24;
const styles = StyleSheet.create({
  block: {alignSelf: 'stretch', gap: spacing.micro},
  bar: {justifyContent: 'center', height: CIRCLE, paddingHorizontal: CIRCLE / 2},
  circle: {
    position: 'absolute',
    width: CIRCLE,
    height: CIRCLE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: CIRCLE / 2,
  },
  number: {fontFamily: fontFamily.bold, fontSize: fontSizes.nano, color: color.yellow},
  filledNumber: {color: color.white},
  caption: {textAlign: 'center', fontSize: fontSizes.nano, color: color.gray2},
});
