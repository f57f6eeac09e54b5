import {useCallback} from 'react';
import {useTranslation} from 'react-i18next';
import {ScrollView, StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useScreenParams} from '@/common/hooks/navigation';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {BorderedRowItem} from '@/common/info/BorderedRowItem';
import {theme} from '@/common/theme';
import {Typography} from '@/common/Typography';
import {dateMonthYearDisplay} from '@/core/dates';
import {fetchReviewCycle} from '@/store/engagement/appraisals/appraisalOperations';
import {
  sltAppraisalReviewCycleRevieweesFilteredByReviewType,
  sltEngagementAppraisalCycleById,
} from '@/store/engagement/appraisals/appraisalSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import type {Dispatch} from '@/store/storeAccess';
import {AppraisalRevieweeList} from '../components/AppraisalRevieweeList';
import {EngagementProfile} from '../components/EngagementProfile';

/** One review cycle, and the reviews in it that concern the user. */
export const AppraisalReviewCycleDetails = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const {reviewCycleId} = useScreenParams(EngageRoutes.APPRAISALS_CYCLE_DETAILS);
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const cycle = useTypedCachedSelector(sltEngagementAppraisalCycleById, {id: reviewCycleId});
  const reviewees = useTypedCachedSelector(sltAppraisalReviewCycleRevieweesFilteredByReviewType, {id: reviewCycleId});
  useLoadWhenShown(useCallback(() => void dispatch(fetchReviewCycle(reviewCycleId)), [dispatch, reviewCycleId]));

  const {cycleName, description, createdAt, createdBy, status, templateId = ''} = cycle;
  const isCycleEnded = status === 'ENDED';
  return (
    <ScrollView bounces={false} style={styles.screen}>
      <Typography.Subheader role="heading" color={theme.color.navy} style={styles.name}>
        {cycleName}
      </Typography.Subheader>
      <BorderedRowItem
        header={t('Description')}
        content={description ? t(description) : t('No description provided')}
      />
      <BorderedRowItem header={t('Start Date')} content={createdAt && dateMonthYearDisplay(momenttz(createdAt))} />
      <BorderedRowItem header={t('Cycle Admin')} content={createdBy && <EngagementProfile userId={createdBy} />} />
      <BorderedRowItem
        header={t('Status')}
        content={(status === 'RUNNING' && t('Ongoing')) || (isCycleEnded && t('Completed')) || '-'}
      />
      <BorderedRowItem
        header={t('Reviewees')}
        content={
          <AppraisalRevieweeList
            reviewCycleId={reviewCycleId}
            reviewees={reviewees}
            templateId={templateId}
            isCycleEnded={isCycleEnded}
          />
        }
      />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: theme.color.white},
  name: {padding: theme.spacing.regular, textAlign: 'center'},
});
