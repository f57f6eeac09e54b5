import {useEffect} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import type {EngagementChallenge} from '@/model/challenge';
import {updateChallengeParticipantIsSeen} from '@/store/engagement/actions';
import {
  getIsMinimumQualifierHit,
  getOwnProgress,
  getParticipantMilestone,
  isSectionBasedChallenge,
  participantOf,
  tiersOf,
} from '@/store/engagement/challenges/challengeRules';
import {sltEngagementChallengeState} from '@/store/engagement/challenges/challengeSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {BubbleProgressIndicator} from '../components/BubbleProgressIndicator';
import {ChallengeRewards} from '../components/ChallengeRewards';
import {ChallengeRows} from '../components/ChallengeRows';
import {challengeStyles} from '../components/challengeStyles';
import {ManualChallengeProof} from '../components/ManualChallengeProof';
import {MilestoneProgressText} from '../components/MilestoneProgressText';
import {MinimumQualifierText} from '../components/MinimumQualifierText';
import {ProgressBarBetweenMilestones} from '../components/ProgressBarBetweenMilestones';
import {ProgressText} from '../components/ProgressText';
import {SectionBasedChallengeDetails} from '../components/SectionBasedChallengeDetails';
import {useManualProof} from '../components/useManualProof';

/** The details of a challenge. Opening them marks it as seen. */
export const ChallengeDetails = () => {
  const dispatch = useDispatch();
  const {challenge: opened} = useScreenParams(EngageRoutes.CHALLENGE_DETAILS);
  // the screen was opened with a copy, which is all there is once the challenge has left the list
  const challenge = useTypedSelector(sltEngagementChallengeState).listAvailable[opened.id] ?? opened;
  const {id: challengeId} = challenge;
  const participant = participantOf(challenge);
  const unseenId = participant?.isSeen === true ? undefined : participant?.id;
  useEffect(() => {
    if (unseenId) dispatch(updateChallengeParticipantIsSeen.request({challengeId, participantId: unseenId}));
  }, [dispatch, challengeId, unseenId]);
  return isSectionBasedChallenge(challenge) ? (
    <SectionBasedChallengeDetails challenge={challenge} />
  ) : (
    <PersonalChallengeDetails challenge={challenge} />
  );
};

/** A challenge that is measured by what the user does themselves. */
const PersonalChallengeDetails = ({challenge}: {challenge: EngagementChallenge}) => {
  const {t} = useTranslation();
  const proof = useManualProof(challenge);
  const {type} = challenge.EngagementChallengeRule;
  const rewards = tiersOf(challenge);
  const participantMilestone = getParticipantMilestone(challenge);
  const isQualified = getIsMinimumQualifierHit({challenge});
  return (
    <View style={challengeStyles.screen}>
      <KeyboardScreen isSending={proof.isSending} style={styles.content}>
        <View style={challengeStyles.head}>
          <Typography.Subheader role="heading" style={challengeStyles.name}>
            {challenge.name}
          </Typography.Subheader>
          {type !== 'MANUAL' && (
            <ProgressBarBetweenMilestones
              ruleType={type}
              participantProgress={getOwnProgress(challenge)}
              participantMilestone={participantMilestone}
              rewards={rewards}
              isQualified={isQualified}
            />
          )}
          <ChallengeRewards challenge={challenge} />
        </View>
        {proof.isAsked && <ManualChallengeProof proof={proof} />}
        <View style={styles.standing}>
          <Typography.LabelM color={theme.color.navy}>{t('Current Progress')}</Typography.LabelM>
          <BubbleProgressIndicator
            numOfMilestones={rewards.length}
            participantMilestone={participantMilestone}
            isQualified={isQualified}
          />
          <ProgressText challenge={challenge} />
          {isQualified ? (
            <MilestoneProgressText challenge={challenge} participantMilestone={participantMilestone} />
          ) : (
            <MinimumQualifierText challenge={challenge} />
          )}
        </View>
        <ChallengeRows challenge={challenge} />
      </KeyboardScreen>
      {proof.isOpen && (
        <ActionBar
          text={proof.isSending ? t('Processing...') : t('Submit')}
          disabled={!proof.maySubmit}
          onPress={proof.submit}
        />
      )}
    </View>
  );
};

const {spacing} = theme;
const styles = StyleSheet.create({
  content: {gap: 0, paddingTop: 0, paddingHorizontal: 0},
  standing: {gap: spacing.tiny, paddingHorizontal: spacing.regular, paddingBottom: spacing.small},
});
