import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {ApprovalGroupAvatar} from '@/common/avatars/ApprovalGroupAvatar';
import {useTypedCachedSelector, useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {Typography} from '@/common/Typography';
import {dateAtTimeDisplay, dateDisplay} from '@/core/dates';
import {DayOffApplicationStatus, DayOffApprovalGroup, type DayOffApplication} from '@/model/leave';
import type {OrgUserDetail} from '@/model/orgUserDetail';
import {makeOrgMomenttz} from '@/store/profile/orgTime';
import {sltFullNameByUserId, sltActualOrgUserDetail} from '@/store/team/selectors';
import {statusColors} from './LeaveItemDetail';

const {turquoise, navy, gray1, gray2} = theme.color;

const groupNames: Record<Exclude<DayOffApprovalGroup, 'INDIVIDUAL'>, string> = {
  ALL_MANAGERS: 'All managers',
  ALL_OWNERS: 'All owners',
  ALL_MANAGERS_AND_OWNERS: 'All managers and owners',
  SECTION_MANAGERS: 'Staff’s section managers',
  SECTION_OWNERS: 'Staff’s section owners',
};

/** One stage of the approval: who may decide or, afterwards, who has decided. */
interface Stage {
  stage?: 1 | 2;
  /** Whoever may decide. Absent once the application has been decided. */
  group?: DayOffApprovalGroup | null;
  /** The person who may approve or, afterwards, who has decided. */
  personId?: string | null;
  decidedAt?: string | null;
  isRejected?: boolean;
  /** The second approver has approved before the first one. */
  isSkipped?: boolean;
}

const getStages = (application: DayOffApplication, employment?: OrgUserDetail | null): readonly Stage[] => {
  const {status, firstApproverId, firstApprovedAt, secondApproverId, secondApprovedAt} = application;
  if (status === DayOffApplicationStatus.REJECTED)
    return [{personId: application.rejectedBy, decidedAt: application.rejectedAt, isRejected: true}];

  const isPending = status === DayOffApplicationStatus.PENDING;
  const stageOf = (
    stage: 1 | 2,
    decidedAt: string | null | undefined,
    deciderId: string | null | undefined,
    group: DayOffApprovalGroup | null | undefined,
    approverId: string | null | undefined,
  ): Stage => ({
    stage,
    group: isPending ? group : undefined,
    decidedAt,
    personId: decidedAt ? deciderId : approverId,
  });
  const {firstDayOffApprovalGroup, firstDayOffApproverId, secondDayOffApprovalGroup, secondDayOffApproverId} =
    employment ?? {};
  const first = stageOf(1, firstApprovedAt, firstApproverId, firstDayOffApprovalGroup, firstDayOffApproverId);
  const second = stageOf(2, secondApprovedAt, secondApproverId, secondDayOffApprovalGroup, secondDayOffApproverId);
  const hasSecond = Boolean(secondApprovedAt || (isPending && secondDayOffApprovalGroup));
  return [{...first, isSkipped: !firstApprovedAt && Boolean(secondApprovedAt)}, ...(hasSecond ? [second] : [])];
};

const StageRow = ({stage, group, personId, decidedAt, isRejected = false, isSkipped}: Stage) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const name = useTypedCachedSelector(sltFullNameByUserId, {userId: personId ?? ''});
  const time = decidedAt ? dateAtTimeDisplay(momenttz(decidedAt)) : '';
  const isGroup = group && group !== DayOffApprovalGroup.INDIVIDUAL;
  const outcome = () => {
    if (isRejected) return t('Declined on {{rejectedAtMoment}}', {rejectedAtMoment: time});
    if (!time) return t('Not approved yet');
    return isGroup
      ? t('{{approverName}} approved on {{approvedAtMoment}}', {approverName: name, approvedAtMoment: time})
      : t('Approved on {{approvedAtMoment}}', {approvedAtMoment: time});
  };
  return (
    <View style={styles.stage}>
      {stage && (
        <Typography.BodyS color={gray2}>{stage === 1 ? t('1st Approver') : t('2nd Approver')}</Typography.BodyS>
      )}
      <View style={styles.row}>
        <ApprovalGroupAvatar
          approverId={isGroup ? undefined : personId}
          approved={Boolean(decidedAt) && !isRejected}
          rejected={isRejected}
        />
        {isSkipped ? (
          <Typography.BodyM color={gray2}>{t('Approval skipped')}</Typography.BodyM>
        ) : (
          <View style={styles.texts}>
            <Typography.LabelM color={navy} numberOfLines={2}>
              {isGroup ? t(groupNames[group]) : personId ? name : ''}
            </Typography.LabelM>
            <Typography.BodyS color={decidedAt && !isRejected ? turquoise : gray1}>{outcome()}</Typography.BodyS>
          </View>
        )}
      </View>
    </View>
  );
};

interface LeaveProgressProps {
  application: DayOffApplication;
  isInitiallyOpen?: boolean;
}
/** The status of an application. A tap unfolds its approval stages. */
export const LeaveProgress = ({application, isInitiallyOpen = false}: LeaveProgressProps) => {
  const {t} = useTranslation();
  const momenttz = useTypedSelector(makeOrgMomenttz);
  const employment = useTypedCachedSelector(sltActualOrgUserDetail, application);
  const [isOpen, setIsOpen] = useState(isInitiallyOpen);
  const {status, firstApprovedAt, secondApprovedAt, createdAt} = application;
  const open = employment?.secondDayOffApprovalGroup && !firstApprovedAt && !secondApprovedAt ? 2 : 1;
  const texts = {
    APPROVED: t('Accepted'),
    REJECTED: t('Declined'),
    PENDING: t('{{count}} pending approval', {count: open}),
  };
  return (
    <View style={styles.block}>
      <Touchable aria-expanded={isOpen} onPress={() => setIsOpen(!isOpen)} style={styles.row}>
        <View style={styles.texts}>
          <Typography.LabelL color={statusColors[status]}>{texts[status]}</Typography.LabelL>
          <Typography.BodyS color={gray2}>
            {t('Requested on {{date}}', {date: dateDisplay(momenttz(createdAt))})}
          </Typography.BodyS>
        </View>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={24} />
      </Touchable>
      {isOpen && getStages(application, employment).map(stage => <StageRow key={stage.stage ?? 0} {...stage} />)}
    </View>
  );
};

const {mini, tiny} = theme.spacing;
const styles = StyleSheet.create({
  block: {gap: mini, paddingBottom: mini, borderBottomWidth: 1, borderColor: theme.color.gray4},
  row: {flexDirection: 'row', alignItems: 'center', gap: mini, minHeight: 44},
  texts: {flex: 1},
  stage: {gap: tiny},
});
