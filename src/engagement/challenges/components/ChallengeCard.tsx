import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {BadgeIcon} from '@/common/engagement/BadgeIcon';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {dateDisplay} from '@/core/dates';
import type {EngagementChallenge} from '@/model/challenge';
import {
  firstThresholdOf,
  getCoinRewardString,
  getIsMinimumQualifierHit,
  getOwnProgress,
  getParticipantMilestone,
  isMultipleSectionSalesChallenge,
  participantOf,
  tiersOf,
} from '@/store/engagement/challenges/challengeRules';
import {getGoalText} from '@/store/engagement/challenges/challengeTexts';
import {EngageRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {CoinAmount} from '../../components/coins';
import {EngagementCardList} from '../../components/EngagementCardList';
import {BubbleProgressIndicator} from './BubbleProgressIndicator';
import {ChallengeProgressBar} from './ChallengeProgressBar';
import {MilestoneText} from './MilestoneText';

export const ChallengeCard = ({challenge}: {challenge: EngagementChallenge}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {name, status, endedAt, EngagementChallengeRule: rule} = challenge;
  const tiers = tiersOf(challenge);
  const isDone = status === 'ENDED' && getOwnProgress(challenge) >= firstThresholdOf(challenge);
  return (
    <Touchable onPress={() => navigate(EngageRoutes.CHALLENGE_DETAILS, {challenge})}>
      {participantOf(challenge)?.isSeen !== true && (
        <BadgeIcon text={t('NEW')} height={16} width={32} fontSize={8} right={3} />
      )}
      <EngagementCardList>
        <View style={styles.card}>
          <View style={styles.row}>
            <Text style={styles.name}>{name}</Text>
            {isDone && <Icon name="check-circle" size={20} color={theme.color.turquoise} />}
          </View>
          <View style={styles.row}>
            <Typography.BodyS style={styles.goal}>
              {getGoalText({challenge, t, existGoalText: true, isShortVersion: true, isGeneric: tiers.length > 1})}
            </Typography.BodyS>
            <CoinAmount coins={getCoinRewardString(tiers)} fontSize={theme.fontSizes.milli} />
          </View>
          {isMultipleSectionSalesChallenge(challenge) ? (
            <ChallengeProgressBar challenge={challenge} height={15} />
          ) : (
            <BubbleProgressIndicator
              numOfMilestones={tiers.length}
              participantMilestone={getParticipantMilestone(challenge)}
              isGreyedOut={rule.type === 'GOOGLE_REVIEW' && status === 'RUNNING'}
              isQualified={getIsMinimumQualifierHit({challenge})}
            />
          )}
          <View style={styles.row}>
            <Typography.BodyS
              style={styles.lastDay}
            >{`${t('Last Day:')} ${dateDisplay(momenttz(endedAt))}`}</Typography.BodyS>
            <MilestoneText challenge={challenge} />
          </View>
        </View>
      </EngagementCardList>
    </Touchable>
  );
};

const {fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  card: {flex: 1, gap: spacing.tiny},
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.mini},
  name: {flexShrink: 1, fontFamily: fontFamily.semiBold, fontSize: fontSizes.kilo},
  goal: {flexShrink: 1},
  lastDay: {flexShrink: 0},
});
