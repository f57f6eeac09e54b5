import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ApprovalGroupAvatar} from '@/common/avatars/ApprovalGroupAvatar';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {dateAtTimeDisplay, dateDisplay, dateDisplayWithLetterMonths, monthShortYearDisplay} from '@/core/dates';
import {ClaimStatuses, type Claim} from '@/model/claim';
import {getApprovalStages, getNumOfClaimApprovalStages, type ApprovalStage} from '@/store/claims/approvalStages';
import {sltOwnClaimApprovers} from '@/store/claims/claimSelectors';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltFullNameByUserId} from '@/store/team/selectors';

const {turquoise, yellow, red, navy, gray1, gray2} = theme.color;

/** The status of a claim and, once it is approved, the date of its payment. */
const StatusLine = ({claim}: {claim: Partial<Claim>}) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const approver = useTypedSelector(sltOwnClaimApprovers);
  const {status, payrunMonth, payrunYear, payrunPublishedAt, firstApprovedAt, secondApprovedAt} = claim;
  const line = (text: string, color: string, when = '') => (
    <Typography.LabelL color={color}>
      {text}
      {when ? <Typography.BodyM color={gray1}>{when}</Typography.BodyM> : null}
    </Typography.LabelL>
  );
  switch (status) {
    case ClaimStatuses.APPROVED: {
      const payrun = payrunMonth && payrunYear && momenttz({year: payrunYear, month: payrunMonth - 1});
      return line(t('Approved '), turquoise, payrun ? t('Scheduled to ') + monthShortYearDisplay(payrun) : '');
    }
    case ClaimStatuses.PUBLISHED: {
      const published = payrunPublishedAt && dateDisplayWithLetterMonths(momenttz(payrunPublishedAt));
      return line(t('Published '), turquoise, published ? t('on ') + published : '');
    }
    case ClaimStatuses.REJECTED:
      return line(t('Declined'), red);
    case ClaimStatuses.PENDING: {
      const approvals = [firstApprovedAt, secondApprovedAt].filter(Boolean).length;
      const count = getNumOfClaimApprovalStages(claim, approver) - approvals;
      return line(t('{{count}} pending approval', {count}), yellow);
    }
    default:
      return null;
  }
};

interface RowProps {
  item: ApprovalStage;
  claim: Partial<Claim>;
  showApproverStageText: boolean;
}

const ApprovalStageRowItem = ({item, claim, showApproverStageText}: RowProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const {stage, personId, isIndividual, groupName, approvedAt, isRejected, isSkipped} = item;
  const approverName = useTypedCachedSelector(sltFullNameByUserId, {userId: personId ?? ''});
  const timeOf = (time: string) => dateAtTimeDisplay(momenttz(time));

  const outcome = () => {
    if (approvedAt) {
      const approvedAtMoment = timeOf(approvedAt);
      return isIndividual
        ? t('Approved on {{approvedAtMoment}}', {approvedAtMoment})
        : t('{{approverName}} approved on {{approvedAtMoment}}', {approverName, approvedAtMoment});
    }
    if (!isRejected) return t('Not approved yet');
    if (!claim.rejectedAt) return '';
    const rejectedAtMoment = timeOf(claim.rejectedAt);
    return isIndividual
      ? t('Declined on {{rejectedAtMoment}}', {rejectedAtMoment})
      : t('{{approverName}} declined on {{rejectedAtMoment}}', {approverName, rejectedAtMoment});
  };
  return (
    <View style={styles.stage}>
      {showApproverStageText && (
        <Typography.BodyS color={gray2}>{stage === 1 ? t('1st Approver') : t('2nd Approver')}</Typography.BodyS>
      )}
      <View style={styles.row}>
        <ApprovalGroupAvatar approverId={personId} approved={Boolean(approvedAt)} rejected={isRejected} />
        {isSkipped ? (
          <Typography.BodyM color={gray2}>{t('Approval skipped')}</Typography.BodyM>
        ) : (
          <View style={styles.texts}>
            <Typography.LabelM color={navy} numberOfLines={2}>
              {personId ? approverName : groupName}
            </Typography.LabelM>
            <Typography.BodyS color={(approvedAt && turquoise) || (isRejected ? red : gray1)}>
              {outcome()}
            </Typography.BodyS>
          </View>
        )}
      </View>
      {isRejected && claim.rejectionReason ? (
        <Typography.BodyM color={gray1}>{t('Reason: ') + claim.rejectionReason}</Typography.BodyM>
      ) : null}
    </View>
  );
};

/** The status of a claim. A tap unfolds its approval stages. */
export const ApprovalStageAccordion = ({claim}: {claim: Partial<Claim>}) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const approver = useTypedSelector(sltOwnClaimApprovers);
  const [isOpen, setIsOpen] = useState(false);
  const stages = getApprovalStages(claim, approver);
  return (
    <View style={styles.block}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.row}>
        <View style={styles.texts}>
          <StatusLine claim={claim} />
          <Typography.BodyS color={gray2}>
            {claim.createdAt ? t('Requested on {{ date }}', {date: dateDisplay(momenttz(claim.createdAt))}) : ''}
          </Typography.BodyS>
        </View>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} />
      </Touchable>
      {isOpen &&
        stages.map(item => (
          <View key={item.stage}>
            {item.stage === 2 && <Icon name="arrow-down" size={18} color={gray2} style={styles.arrow} />}
            <ApprovalStageRowItem item={item} claim={claim} showApproverStageText={stages.length > 1} />
          </View>
        ))}
    </View>
  );
};

const {mini, regular, tiny} = theme.spacing;
const styles = StyleSheet.create({
  block: {gap: mini, paddingBottom: mini, paddingHorizontal: regular},
  row: {flexDirection: 'row', alignItems: 'center', gap: mini, minHeight: 44},
  texts: {flex: 1},
  stage: {gap: tiny},
  arrow: {paddingBottom: mini, paddingLeft: tiny},
});
