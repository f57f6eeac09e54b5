import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ButtonStatus} from '@/common/buttons/RoundedButton';
import {useNavigate} from '@/common/hooks/navigation';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon, type IconName} from '@/common/Icon';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import type {AppraisalReviewee} from '@/model/appraisal';
import {
  isPublished,
  isSelfReview,
  isWritten,
  lacksWeights,
  sltIsActiveUser,
  sltAppraisalGoalWeightageByOrgUserDetailId,
  sltAppraisalReviewCycleReviewees,
  sltAppraisalReviewCycleRevieweesByOrgUserDetailId,
  sltAppraisalReviewResultsByRevieweeId,
  sltEngagementAppraisalCycleById,
  waitsForSelfReview,
} from '@/store/engagement/appraisals/appraisalSelectors';
import {EngageRoutes} from '@/store/navigation/routes';
import {sltOwnOrgUserDetail} from '@/store/team/selectors';
import {AppraisalWideCard} from './AppraisalWideCard';
import {EngagementProfile} from './EngagementProfile';

const {color, fontFamily, spacing} = theme;

interface StatusLineProps {
  icon: IconName;
  /** Draws the icon in white on a circle of this colour. */
  ground?: string;
  ink: string;
  text: string;
}
const StatusLine = ({icon, ground, ink, text}: StatusLineProps) => (
  <View style={styles.row}>
    <View style={[styles.icon, {backgroundColor: ground}]}>
      <Icon name={icon} size={ground ? 14 : 20} color={ground ? color.white : ink} />
    </View>
    <Text style={[styles.text, {color: ink}]}>{text}</Text>
  </View>
);

interface ListProps {
  reviewCycleId: string;
  templateId: string;
  isCycleEnded: boolean;
}

const RevieweeCard = ({
  reviewee,
  reviewCycleId,
  templateId,
  isCycleEnded,
}: ListProps & {reviewee: AppraisalReviewee}) => {
  const {t} = useTranslation();
  const navigate = useNavigate();
  const cycle = useTypedCachedSelector(sltEngagementAppraisalCycleById, {id: reviewCycleId});
  const ofCycle = useTypedSelector(sltAppraisalReviewCycleReviewees)[reviewCycleId] ?? [];
  const weightages = useTypedSelector(sltAppraisalGoalWeightageByOrgUserDetailId);
  const hasResult = useTypedSelector(sltAppraisalReviewResultsByRevieweeId)[reviewee.id] !== undefined;
  const own = useTypedSelector(sltOwnOrgUserDetail);
  const isActive = useTypedSelector(sltIsActiveUser)(reviewee);
  const {id: revieweeId, userId: revieweeUserId, orgUserDetailId, reviewerOudId} = reviewee;
  const readable = useTypedCachedSelector(sltAppraisalReviewCycleRevieweesByOrgUserDetailId, {
    id: reviewCycleId,
    orgUserDetailId,
  });
  const canRead = isActive && readable.includes(reviewee);
  const isSelf = isSelfReview(reviewee);
  const isAboutUser = revieweeUserId === own?.userId;

  const view = {
    text: t('View Review'),
    status: ButtonStatus.GRAY,
    onPress: () => navigate(EngageRoutes.VIEW_REVIEW, {reviewCycleId, templateId, orgUserDetailId}),
  };
  const write = {
    text: t('Write Review'),
    iconProps: {name: 'pen-tool', size: 16, color: color.white} as const,
    onPress: () => navigate(EngageRoutes.COMPLETE_APPRAISALS, {templateId, revieweeId, revieweeUserId, reviewCycleId}),
  };

  const getStatus = () => {
    if (hasResult && isPublished(reviewee)) {
      return {body: <Text>{t('Published Results')}</Text>, button: canRead && view};
    }
    if (hasResult && isWritten(reviewee)) {
      const text = isSelf ? t('Self Review Submitted.') : t('Downward Review Submitted');
      return {
        body: <StatusLine icon="check" ground={color.teal} ink={color.turquoise} text={text} />,
        button: canRead && view,
      };
    }
    if (isCycleEnded) {
      return {body: <StatusLine icon="x" ground={color.red} ink={color.gray1} text={t('No Review Submitted.')} />};
    }
    const isUnweighted = lacksWeights(cycle, reviewee, weightages);
    const isWaiting = waitsForSelfReview(reviewee, ofCycle);
    const isWriter = reviewerOudId ? reviewerOudId === own?.id : isSelf && isAboutUser;
    const pending =
      (isUnweighted && t('Pending Weights Setup')) ||
      (isWaiting || isSelf ? t('Pending Self Review') : t('Pending Downward Review'));
    return {
      body: (
        <>
          <StatusLine icon="alert-circle" ink={color.red} text={pending} />
          {!isActive && <StatusLine icon="alert-circle" ink={color.red} text={t('User deactivated')} />}
        </>
      ),
      // a written review whose result has not been loaded can't be written again
      button: isActive && !isUnweighted && !isWaiting && isWriter && !isWritten(reviewee) && write,
    };
  };
  const {body, button} = getStatus();
  return (
    <AppraisalWideCard
      customHeader={<EngagementProfile userId={revieweeUserId} />}
      customBody={body}
      buttonProps={button || undefined}
    />
  );
};

/** The reviews of a cycle: how far each has come, and a button to write or read it. */
export const AppraisalRevieweeList = ({reviewees, ...list}: ListProps & {reviewees: readonly AppraisalReviewee[]}) => (
  <View style={styles.list}>
    {reviewees.map(reviewee => (
      <RevieweeCard key={reviewee.id} reviewee={reviewee} {...list} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: {gap: spacing.small, paddingVertical: spacing.tiny},
  row: {flexDirection: 'row', alignItems: 'center', gap: spacing.tiny},
  icon: {width: 22, height: 22, alignItems: 'center', justifyContent: 'center', borderRadius: 11},
  text: {flexShrink: 1, fontFamily: fontFamily.semiBold},
});
