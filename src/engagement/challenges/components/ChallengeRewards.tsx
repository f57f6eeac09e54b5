import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {ChallengeTier, EngagementChallenge} from '@/model/challenge';
import {byMilestone, tiersOf} from '@/store/engagement/challenges/challengeRules';
import {PlumoraCoin} from '../../components/coins';
import {MilestoneSentence} from './MilestoneSentence';

interface OfChallenge {
  challenge: EngagementChallenge;
}

const SingleReward = ({challenge, reward}: OfChallenge & {reward: ChallengeTier}) => {
  const {t} = useTranslation();
  const {type} = challenge.EngagementChallengeRule;
  const per = (type === 'SALES' && t('per section')) || (type === 'GOOGLE_REVIEW' && t('per review')) || '';
  return (
    <View style={styles.single}>
      <PlumoraCoin />
      <Text style={styles.coins}>{`${reward.coins} ${per}`.trim()}</Text>
    </View>
  );
};

/** The number of milestones that are in view while the list is closed. */
const FIRST_ROWS = 2;

const RewardMilestonesAccordion = ({challenge}: OfChallenge) => {
  const {t} = useTranslation();
  const [isOpen, setIsOpen] = useState(false);
  const rewards = byMilestone(tiersOf(challenge));
  const isFoldable = rewards.length > FIRST_ROWS;
  return (
    <View style={styles.box}>
      <Touchable
        disabled={!isFoldable}
        aria-expanded={isFoldable ? isOpen : undefined}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.header}
      >
        <Text style={styles.title}>{t('Reward Milestones')}</Text>
        {isFoldable && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} />}
      </Touchable>
      {(isOpen ? rewards : rewards.slice(0, FIRST_ROWS)).map(reward => (
        <View key={reward.milestone} style={styles.row}>
          <Text style={styles.number}>{`${reward.milestone})`}</Text>
          <MilestoneSentence rule={challenge.EngagementChallengeRule} reward={reward} />
        </View>
      ))}
    </View>
  );
};

/** What can be earned in a challenge. */
export const ChallengeRewards = ({challenge}: OfChallenge) => {
  const [reward, ...others] = tiersOf(challenge);
  return reward && !others.length ? (
    <SingleReward challenge={challenge} reward={reward} />
  ) : (
    <RewardMilestonesAccordion challenge={challenge} />
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const ground = 'rgba(80,217,205,0.1)';
const styles = StyleSheet.create({
  single: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.tiny,
    paddingVertical: spacing.tiny,
    paddingHorizontal: spacing.regular,
    borderRadius: 30,
    backgroundColor: ground,
  },
  coins: {fontFamily: fontFamily.semiBold, fontSize: fontSizes.mega},
  box: {alignSelf: 'stretch', gap: spacing.tiny, padding: spacing.mini, borderRadius: 8, backgroundColor: ground},
  header: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32},
  title: {fontFamily: fontFamily.semiBold},
  row: {flexDirection: 'row', alignItems: 'baseline', gap: spacing.tiny},
  number: {fontFamily: fontFamily.bold, fontSize: fontSizes.milli},
});
