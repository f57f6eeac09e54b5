import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {BadgeIcon} from '@/common/engagement/BadgeIcon';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {dateDisplay} from '@/core/dates';
import type {EngagementChallenge} from '@/model/challenge';
import {
  getCoinRewardString,
  getIsMinimumQualifierHit,
  getParticipantMilestone,
  participantOf,
  tiersOf,
} from '@/store/engagement/challenges/challengeRules';
import {getGoalText} from '@/store/engagement/challenges/challengeTexts';
import {EngageRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {MilestoneLabel} from '../challenges/components/MilestoneLabel';
import {CoinAmount} from './coins';
import {GridCard} from './GridCard';

/** A running challenge on the home screen. */
export const HomeChallengeCard = ({challenge}: {challenge: EngagementChallenge}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {name, status, endedAt, EngagementChallengeRule: rule} = challenge;
  const tiers = tiersOf(challenge);
  return (
    <GridCard onPress={() => navigate(EngageRoutes.CHALLENGE_DETAILS, {challenge})}>
      {participantOf(challenge)?.isSeen !== true && <BadgeIcon text={t('NEW')} fontSize={8} width={32} height={16} />}
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Typography.BodyS style={styles.goal}>
        {getGoalText({challenge, t, isShortVersion: true, isGeneric: tiers.length > 1})}
      </Typography.BodyS>
      <CoinAmount coins={getCoinRewardString(tiers)} />
      <MilestoneLabel
        challenge={challenge}
        participantMilestone={getParticipantMilestone(challenge)}
        numOfMilestones={tiers.length}
        // customers' reviews are counted when the challenge ends
        isGreyedOut={rule.type === 'GOOGLE_REVIEW' && status === 'RUNNING'}
        isQualified={getIsMinimumQualifierHit({challenge})}
      />
      <Typography.BodyS
        style={styles.lastDay}
      >{`${t('Last day')}: ${dateDisplay(momenttz(endedAt))}`}</Typography.BodyS>
    </GridCard>
  );
};

const {fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  name: {marginTop: spacing.small, paddingHorizontal: spacing.tiny, fontFamily: fontFamily.semiBold},
  // fills the height, so that the lines below are level on both cards
  goal: {flexGrow: 1, paddingHorizontal: spacing.tiny, textAlign: 'center'},
  lastDay: {paddingHorizontal: spacing.tiny, textAlign: 'center'},
});
