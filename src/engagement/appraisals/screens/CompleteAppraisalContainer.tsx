import {useEffect, useRef, useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View, type ScrollView} from 'react-native';
import {useDispatch} from 'react-redux';
import {useCloseForm, useScreenParams} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {UserName} from '@/common/labels/UserName';
import {ActionBar} from '@/common/layout/ActionBar';
import {KeyboardScreen} from '@/common/layout/KeyboardScreen';
import {Spinner} from '@/common/placeholders/Spinner';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {showModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltIsLoadingByActionName} from '@/store/app/selectors';
import {getReviewGroups, getShares, validate, writeReview} from '@/store/engagement/appraisals/appraisalForm';
import {
  fetchGoalWeightages,
  fetchReviewCycle,
  submitReviewResult,
} from '@/store/engagement/appraisals/appraisalOperations';
import {
  isWritten,
  sltAppraisalReviewCycleRevieweeById,
  sltEngagementAppraisalCycleById,
  sltEngagementAppraisalTemplatesById,
  sltUserGoalWeightages,
} from '@/store/engagement/appraisals/appraisalSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import type {Dispatch} from '@/store/storeAccess';
import {ReviewGroups} from '../components/ReviewGroups';
import {ReviewNotLoaded} from '../components/ReviewNotLoaded';
import {ScoreScaleSummary} from '../components/ScoreScaleSummary';
import {useReviewDraft} from '../components/useReviewDraft';

/** The form to write a review. It keeps the answers until the service has accepted them. */
export const CompleteAppraisalContainer = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const close = useCloseForm();
  const {templateId, revieweeId, revieweeUserId, reviewCycleId} = useScreenParams(EngageRoutes.COMPLETE_APPRAISALS);
  const cycle = useTypedCachedSelector(sltEngagementAppraisalCycleById, {id: reviewCycleId});
  const template = useTypedCachedSelector(sltEngagementAppraisalTemplatesById, {id: templateId});
  const reviewee = useTypedCachedSelector(sltAppraisalReviewCycleRevieweeById, {id: revieweeId});
  const orgUserDetailId = reviewee?.orgUserDetailId ?? '';
  const allGoals = useTypedCachedSelector(sltUserGoalWeightages, {id: reviewCycleId, orgUserDetailId});
  const isSending = useTypedSelector(state =>
    sltIsLoadingByActionName(state, {actionNames: [submitReviewResult.typePrefix]}),
  );
  const {answers, change, discard} = useReviewDraft(revieweeId);
  const [isChecked, setIsChecked] = useState(false);
  const page = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const questions = useRef<Record<string, View | null>>({});

  useEffect(() => {
    if (orgUserDetailId) void dispatch(fetchGoalWeightages(orgUserDetailId));
  }, [dispatch, orgUserDetailId]);
  const isTaken = isWritten(reviewee);
  useEffect(() => {
    if (!isTaken) return;
    discard();
    close();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only when the service has the review
  }, [isTaken]);

  if (!template) return <ReviewNotLoaded />;
  if (!answers) return <Spinner />;

  const form = {template, goals: cycle.includeGoals ? allGoals : undefined};
  const groups = getReviewGroups(form, getShares(allGoals).templateShare, t);
  const send = async () => {
    const outcome = await dispatch(submitReviewResult({revieweeId, appraisalForm: writeReview(form, answers)}));
    // the service may have the review, and only its reply was lost: the reviews of the cycle will tell
    if (!submitReviewResult.fulfilled.match(outcome)) return void dispatch(fetchReviewCycle(reviewCycleId));
    discard();
    close();
  };
  const submit = () => {
    const [missing] = validate(groups, answers);
    setIsChecked(missing !== undefined);
    if (missing !== undefined) {
      const show = (_x: number, y: number) => page.current?.scrollTo({y, animated: true});
      if (content.current) questions.current[missing]?.measureLayout(content.current, show);
      return;
    }
    dispatch(
      showModalAction(ModalTypes.GENERIC_MODAL, {
        title: t('Submit Review'),
        description: t(
          'You are about to submit a review. Once submitted, you cannot make any changes to the review. Do you want to continue?',
        ),
        buttonText: t('Submit'),
        buttonPress: () => void send(),
      }),
    );
  };

  return (
    <View style={styles.screen}>
      <KeyboardScreen ref={page} isSending={isSending}>
        <View ref={content} style={styles.form}>
          <View>
            <Typography.BodyM>{t('You are writing a review for:')}</Typography.BodyM>
            <UserName userId={revieweeUserId} style={styles.name} />
          </View>
          {template.description ? <Typography.BodyM>{t(template.description)}</Typography.BodyM> : null}
          <ScoreScaleSummary scoreScales={template.scoreScale} />
          <ReviewGroups
            groups={groups}
            scoreScale={template.scoreScale}
            answers={answers}
            onChange={change}
            isChecked={isChecked}
            onPlace={(key, view) => {
              questions.current[key] = view;
            }}
          />
        </View>
      </KeyboardScreen>
      <ActionBar text={isSending ? t('Processing...') : t('Submit')} disabled={isSending} onPress={submit} />
    </View>
  );
};

const {color, fontFamily, fontSizes, spacing} = theme;
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: color.white},
  form: {gap: spacing.regular},
  name: {fontFamily: fontFamily.bold, fontSize: fontSizes.kilo},
});
