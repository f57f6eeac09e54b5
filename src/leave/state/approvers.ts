import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {sltCurrAccessLevel, sltCurrOrgId, sltCurrUserId} from '../../auth/state/selectors';
import {sltIsLeavePeriodSummaryReadEnabled} from '../../profile/state/organisationDetailSelectors';
import {ACCESS_LEVELS, type AccessLevel} from '../../store/constants';
import {DayOffApplicationStatus, DayOffApprovalGroup} from '../../store/enums';
import {makeOrgMomenttz} from '../../store/selectors/orgTime';
import {sltUserToSectionIds} from '../../store/selectors/sections';
import {sltOrgUserDetailKeyByUserId} from '../../team/state/selectors';
import {getDayOffApplicationsList, type DayOffApplication} from './applications';
import {sltDayOffTypes} from './leaveTypes';
import {getIsPeriodWithinTwoPeriodsRange} from './periods';

const {OWNER, MANAGER} = ACCESS_LEVELS;
const levels: Record<Exclude<DayOffApprovalGroup, 'INDIVIDUAL'>, readonly (AccessLevel | undefined)[]> = {
  SECTION_OWNERS: [OWNER],
  SECTION_MANAGERS: [MANAGER],
  ALL_OWNERS: [OWNER],
  ALL_MANAGERS: [MANAGER],
  ALL_MANAGERS_AND_OWNERS: [OWNER, MANAGER],
};
const ofSection: readonly DayOffApprovalGroup[] = [
  DayOffApprovalGroup.SECTION_OWNERS,
  DayOffApprovalGroup.SECTION_MANAGERS,
];

interface ApprovalStage {
  approvalGroup?: DayOffApprovalGroup | null;
  approverId?: string | null;
}
/** Whether the signed-in user may give one of the approvals that an application needs. */
export const sltHasApprovalRights = (
  state: RootState,
  {application, approvalGroup, approverId}: ApprovalStage & {application: DayOffApplication},
) => {
  const userId = sltCurrUserId(state);
  if (!approvalGroup || !userId) return false;
  if (approvalGroup === DayOffApprovalGroup.INDIVIDUAL) return approverId === userId;
  if (!levels[approvalGroup].includes(sltCurrAccessLevel(state))) return false;
  if (!ofSection.includes(approvalGroup)) return application.organisationId === sltCurrOrgId(state);
  const {[userId]: own = [], [application.userId]: applicants = []} = sltUserToSectionIds(state);
  return applicants.some(id => own.includes(id));
};

/** Whether the first approver may still change what waits for the second one. */
export const canUpdatePendingApplicationAsFirstApprover = (
  {status, firstApproverId, currentApprovalStage}: DayOffApplication,
  hasSecondApprovalRights: boolean,
) =>
  status === DayOffApplicationStatus.PENDING &&
  Boolean(firstApproverId) &&
  currentApprovalStage === 2 &&
  !hasSecondApprovalRights;

/** What waits for the signed-in user, as far as the service still takes leave on these days. */
export const sltNextInLineApprovableApplicationsToDisplay = createSelector(
  [
    ({entities}: RootState) => entities.dayOffApplications.nextInLineApprovableApplications,
    getDayOffApplicationsList,
    sltIsLeavePeriodSummaryReadEnabled,
    sltDayOffTypes,
    sltOrgUserDetailKeyByUserId,
    makeOrgMomenttz,
  ],
  (ids, list, isByPeriod, types, employments, momenttz) => {
    const isTaken = ({typeId, userId, startDate, endDate}: DayOffApplication) => {
      const type = types[typeId];
      const range = [momenttz(startDate), momenttz(endDate)] as const;
      return (
        type?.entitlementPeriod !== undefined &&
        getIsPeriodWithinTwoPeriodsRange(employments[userId] ?? {}, type, ...range, momenttz)
      );
    };
    return ids
      .flatMap(id => list[id] ?? [])
      .filter(application => application.status === DayOffApplicationStatus.PENDING)
      .filter(application => !isByPeriod || isTaken(application));
  },
);
