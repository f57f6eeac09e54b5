import {useEffect, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {DropdownField} from '@/common/pickers/DropdownField';
import {theme} from '@/common/theme';
import type {AppraisalReviewee} from '@/model/appraisal';
import {getReviewGroups, getShares, readReview} from '@/store/engagement/appraisals/appraisalForm';
import {fetchGoalWeightages} from '@/store/engagement/appraisals/appraisalOperations';
import {getAverage, parseGoalScore, parseScore} from '@/store/engagement/appraisals/appraisalScores';
import {
  isSelfReview,
  sltAppraisalGoalScoresByRevieweeId,
  sltAppraisalReviewCycleRevieweesByOrgUserDetailId,
  sltAppraisalReviewResultsByRevieweeId,
  sltEngagementAppraisalCycleById,
  sltEngagementAppraisalTemplatesById,
  sltUserGoalWeightages,
} from '@/store/engagement/appraisals/appraisalSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';
import {ReviewGroups} from '../components/ReviewGroups';
import {ReviewNotLoaded} from '../components/ReviewNotLoaded';
import {ScoreSummarySection} from '../components/ScoreSummarySection';

/** The reviews of one person in a cycle, and the final score that results from them. */
export const ViewReview = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {reviewCycleId, templateId, orgUserDetailId} = useScreenParams(EngageRoutes.VIEW_REVIEW);
  const person = {id: reviewCycleId, orgUserDetailId};
  const {includeGoals = false, finalScore} = useTypedCachedSelector(sltEngagementAppraisalCycleById, person);
  const template = useTypedCachedSelector(sltEngagementAppraisalTemplatesById, {id: templateId});
  const reviews = useTypedCachedSelector(sltAppraisalReviewCycleRevieweesByOrgUserDetailId, person);
  const goals = useTypedCachedSelector(sltUserGoalWeightages, person);
  const results = useTypedSelector(sltAppraisalReviewResultsByRevieweeId);
  const goalScores = useTypedSelector(sltAppraisalGoalScoresByRevieweeId);
  const [chosenId, setChosenId] = useState<string>();
  useEffect(() => void dispatch(fetchGoalWeightages(orgUserDetailId)), [dispatch, orgUserDetailId]);
  if (!template) return <ReviewNotLoaded />;

  const {goalShare, templateShare} = getShares(goals);
  const scoresOf = ({id}: AppraisalReviewee) => {
    const result = results[id];
    return [
      ...(includeGoals ? [parseGoalScore(goals, goalScores[id] ?? [], template, goalShare, t)] : []),
      ...(result ? [parseScore(result, template, templateShare, includeGoals)] : []),
    ];
  };
  const deciding =
    finalScore === 'AVERAGE' ? reviews : reviews.filter(review => review.reviewType === finalScore).slice(0, 1);
  const chosen = reviews.find(({id}) => id === chosenId) ?? deciding[0] ?? reviews[0];
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      {deciding.length > 0 && (
        <ScoreSummarySection
          scores={getAverage(deciding.map(scoresOf))}
          includeGoals={includeGoals}
          finalScoreText={deciding
            .map(review => (isSelfReview(review) ? 'self review' : 'downward review'))
            .join(' and ')}
        />
      )}
      <DropdownField
        label={t('Select a review to view')}
        options={reviews.map(review => ({
          value: review.id,
          label: isSelfReview(review) ? t('Self Review') : t('Downward Review'),
        }))}
        value={chosen?.id}
        onChange={setChosenId}
      />
      {chosen && (
        <>
          <ScoreSummarySection scores={scoresOf(chosen)} includeGoals={includeGoals} />
          <ReviewGroups
            groups={getReviewGroups({template, goals: includeGoals ? goals : undefined}, templateShare, t)}
            scoreScale={template.scoreScale}
            answers={readReview(results[chosen.id], goalScores[chosen.id])}
          />
        </>
      )}
    </ScrollView>
  );
};

const {color, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  content: {gap: spacing.medium, padding: spacing.regular},
});
