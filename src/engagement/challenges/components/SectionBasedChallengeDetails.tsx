import {Fragment} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, View} from 'react-native';
import {Divider} from '@/common/Divider';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {Typography} from '@/common/Typography';
import type {EngagementChallenge} from '@/model/challenge';
import {
  getOwnProgress,
  getParticipantMilestone,
  getSectionIds,
  isSingleSectionChallenge,
  tierOf,
  tiersOf,
} from '@/store/engagement/challenges/challengeRules';
import {getChallengeOverallText} from '@/store/engagement/challenges/challengeTexts';
import {getSectionNamesDisplay, sltAllSections} from '@/store/sections/sectionSelectors';
import {ChallengeProgressBar} from './ChallengeProgressBar';
import {ChallengeRewards} from './ChallengeRewards';
import {ChallengeRows} from './ChallengeRows';
import {challengeStyles} from './challengeStyles';
import {ProgressBarBetweenMilestones} from './ProgressBarBetweenMilestones';
import {SalesSectionProgress} from './SalesSectionProgress';

interface OfChallenge {
  challenge: EngagementChallenge;
}

const SalesHeader = ({challenge}: OfChallenge) => {
  const {t} = useTranslation();
  return isSingleSectionChallenge(challenge) ? (
    <ProgressBarBetweenMilestones
      ruleType={challenge.EngagementChallengeRule.type}
      participantProgress={getOwnProgress(challenge)}
      participantMilestone={getParticipantMilestone(challenge)}
      rewards={tiersOf(challenge)}
    />
  ) : (
    <>
      <ChallengeProgressBar challenge={challenge} height={15} />
      <Typography.BodyS>{getChallengeOverallText(challenge, t)}</Typography.BodyS>
    </>
  );
};

/** The stars that a customer's review needs in a challenge with a single reward. */
const LEAST_STARS = 4;

/** The details of a challenge that is measured by section: by its sales, or by the reviews of its customers. */
export const SectionBasedChallengeDetails = ({challenge}: OfChallenge) => {
  const {t} = useTranslation();
  const sections = useTypedSelector(sltAllSections);
  const {type, rewardSplitType} = challenge.EngagementChallengeRule;
  const isSales = type === 'SALES';
  const sectionIds = getSectionIds(challenge);
  const tiers = tiersOf(challenge);
  const minStarRating = tiers.length > 1 ? (tierOf(tiers, 1)?.minThreshold ?? 0) : LEAST_STARS;
  return (
    <ScrollView style={challengeStyles.screen} bounces={false}>
      <View style={challengeStyles.head}>
        <Typography.Subheader role="heading" style={challengeStyles.name}>
          {challenge.name}
        </Typography.Subheader>
        {isSales && <SalesHeader challenge={challenge} />}
        <ChallengeRewards challenge={challenge} />
        {rewardSplitType ? <Typography.BodyS>{t('Divide based on the hourly contribution')}</Typography.BodyS> : null}
      </View>
      <BorderedRowItem
        header={t('Current Progress')}
        content={
          isSales
            ? sectionIds.map((sectionId, place) => (
                <Fragment key={sectionId}>
                  {place > 0 && <Divider size={1} style={challengeStyles.divider} />}
                  <SalesSectionProgress challenge={challenge} sectionId={sectionId} />
                </Fragment>
              ))
            : t('Number of {{minStarRating}} Star Reviews received: {{totalNumOfQualifiedReviews}}', {
                minStarRating,
                totalNumOfQualifiedReviews: getOwnProgress(challenge),
              })
        }
      />
      <ChallengeRows
        challenge={challenge}
        sections={getSectionNamesDisplay(sectionIds.flatMap(id => sections[id] ?? []))}
      />
    </ScrollView>
  );
};
