import i18n from '@/core/i18n';
import {ClaimApproverTypes, ClaimStatuses, type Claim, type ClaimApprover, type ClaimApproverType} from '@/model/claim';

const getNumOfClaimApprovers = ({secondApproverType}: ClaimApprover) => (secondApproverType ? 2 : 1);

type Decided = Pick<Partial<Claim>, 'status' | 'secondApprovedAt' | 'rejectionStage'>;

/** Returns how many approval stages to show for a claim. */
export const getNumOfClaimApprovalStages = (
  {status, secondApprovedAt, rejectionStage}: Decided,
  approver: ClaimApprover,
) => {
  if (status === ClaimStatuses.REJECTED) return rejectionStage || 1;
  if (status === ClaimStatuses.APPROVED) return secondApprovedAt ? 2 : 1;
  return status === ClaimStatuses.PENDING ? getNumOfClaimApprovers(approver) : 0;
};

const humanizeClaimsApprovalGroupType = (type?: ClaimApproverType | null) => {
  if (type === ClaimApproverTypes.SECTION_MANAGERS) return i18n.t("Staff's section managers");
  return type === ClaimApproverTypes.SECTION_OWNERS ? i18n.t("Staff's section owners") : '';
};

/** One stage of the approval: who may decide at it, and how it went. */
export interface ApprovalStage {
  stage: 1 | 2;
  /** The one person who may approve, or who has decided. */
  personId?: string | null;
  isIndividual: boolean;
  groupName: string;
  approvedAt?: string | null;
  /** The claim was declined here. */
  isRejected: boolean;
  /** The second stage has decided, although this one never did. */
  isSkipped: boolean;
}

export const getApprovalStages = (claim: Partial<Claim>, approver: ClaimApprover): readonly ApprovalStage[] => {
  const {firstApprovedAt, secondApprovedAt, rejectedAt, rejectedBy, rejectionStage} = claim;
  const stageOf = (
    stage: 1 | 2,
    type: ClaimApproverType | null | undefined,
    assignedId: string | null | undefined,
    recordedId: string | null | undefined,
    approvedAt: string | null | undefined,
  ): ApprovalStage => {
    const isRejected = stage === rejectionStage;
    const isIndividual = type === ClaimApproverTypes.INDIVIDUAL;
    return {
      stage,
      personId: isRejected ? rejectedBy : recordedId || (isIndividual ? assignedId : undefined),
      isIndividual,
      groupName: humanizeClaimsApprovalGroupType(type),
      approvedAt,
      isRejected,
      isSkipped: stage === 1 && !approvedAt && Boolean(secondApprovedAt || (rejectedAt && rejectionStage === 2)),
    };
  };
  const {firstApproverType, firstApproverId, secondApproverType, secondApproverId} = approver;
  const first = stageOf(1, firstApproverType, firstApproverId, claim.firstApproverId, firstApprovedAt);
  if (getNumOfClaimApprovalStages(claim, approver) < 2) return [first];
  return [first, stageOf(2, secondApproverType, secondApproverId, claim.secondApproverId, secondApprovedAt)];
};
