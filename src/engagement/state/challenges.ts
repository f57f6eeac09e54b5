import type {Action} from 'redux';
import {combineEpics} from 'redux-observable';
import {createSelector} from 'reselect';
import {filter, map} from 'rxjs';
import type {RootState} from '../../app/rootReducer';
import {createAsyncAction} from '../../core/asyncAction';
import type {Records} from '../../core/entitySlice';
import i18n from '../../core/i18n';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {isCancelled} from '../../core/sessionScope';
import {showToast} from '../../core/toast';
import {toastFailures} from '../../core/toastFailures';
import {by} from '../../core/values';
import type {
  EngagementChallengeRuleType,
  EngagementChallengeStatus,
  ManualChallengeProgress,
  ManualChallengeProofType,
} from '../../store/enums';
import {sltEngagementEntities} from './root';

/** What the service knows of one section's sales, and of the hours behind them. */
interface SectionSales {
  actualSales?: number | null;
  targetSales?: number | null;
  participantWorkhours?: number | null;
  totalSectionQualifiedWorkhours?: number | null;
}
/** What the service has measured. Which of it there is depends on the challenge's rule. */
export interface TrackedProgress {
  ATTENDED_SHIFTSLOT_COUNT?: number;
  SHIFTSLOT_CICO_COUNT?: number;
  PUNCTUAL_SHIFTSLOT_COUNT?: number;
  ASSIGNED_SHIFTSLOT_COUNT?: number;
  PUNCTUAL_DAYS_COUNT?: number;
  TOTAL_WORKING_DAYS?: number;
  TOTAL_WORK_HOURS?: number;
  /** Of a manual goal: where it stands, and the milestone that a manager has granted. */
  PROGRESS?: ManualChallengeProgress;
  MILESTONE?: number;
  /** By section. */
  SALES_STAT?: Records<SectionSales>;
  NUM_OF_QUALIFIED_REVIEWS?: Records<number>;
}
/** One milestone of a challenge: its threshold is in the unit of the rule. */
export interface ChallengeTier {
  milestone: number;
  minThreshold: number;
  coins: number;
  /** The goal in the organisation's words, where a manager judges. */
  rules?: string;
}

export interface ChallengeParticipant {
  id: string;
  challengeId: string;
  isSeen?: boolean;
  /** Under the type of the challenge's rule. */
  challengeProgress?: {readonly [Type in EngagementChallengeRuleType]?: TrackedProgress} | null;
  ManualChallengeProof?: {
    remarks?: string;
    imageLinks?: readonly string[];
    rejectionRemarks?: string | null;
  } | null;
}
/** A goal that the organisation sets for its staff, and that earns coins. */
export interface EngagementChallenge {
  id: string;
  name: string;
  description?: string | null;
  status: EngagementChallengeStatus;
  createdAt: string;
  startedAt: string;
  endedAt: string;
  /** When it was ended by hand before its time. */
  actualEndedAt?: string | null;
  disbursedAt?: string | null;
  EngagementChallengeRule: {
    type: EngagementChallengeRuleType;
    proofType?: ManualChallengeProofType;
    minWorkingDays?: number | null;
    minWorkHours?: number | null;
    rewardSplitType?: 'WORK_HOURS_PROPORTIONAL' | null;
    EngagementChallengeRuleRewards: readonly ChallengeTier[];
  };
  /** The signed-in user's own participation. */
  EngagementChallengeParticipants: readonly ChallengeParticipant[];
}
export interface ManualProof {
  challengeId: string;
  participantId: string;
  remarks: string;
  imageLinks: readonly string[];
}

export const fetchAvailableChallenges = createAsyncAction<void, Records<EngagementChallenge>>(
  'Fetch Available Challenges',
);
export const updateChallengeParticipantIsSeen = createAsyncAction<
  {challengeId: string; participantId: string},
  ChallengeParticipant
>('Update Challenge Participant isSeen');
export const uploadManualChallengeProof = createAsyncAction<
  {data: ManualProof; onSuccess: () => void},
  ChallengeParticipant
>('Upload Manual Challenge Proof');
export const engagementChallengeActions = {
  fetchAvailableChallenges,
  updateChallengeParticipantIsSeen,
  uploadManualChallengeProof,
};

interface ChallengeState {
  readonly loading: boolean;
  readonly listAvailable: Records<EngagementChallenge>;
}

export const engagementChallenge = (
  state: ChallengeState = {loading: false, listAvailable: {}},
  action: Action,
): ChallengeState => {
  for (const {request, failure} of [fetchAvailableChallenges, uploadManualChallengeProof]) {
    if (request.match(action)) return {...state, loading: true};
    if (failure.match(action)) return {...state, loading: false};
  }
  if (fetchAvailableChallenges.success.match(action)) return {loading: false, listAvailable: action.payload};
  if (updateChallengeParticipantIsSeen.success.match(action) || uploadManualChallengeProof.success.match(action)) {
    const participant = action.payload;
    const challenge = state.listAvailable[participant.challengeId];
    // it may have left the list while its screen was open
    if (!challenge) return {...state, loading: false};
    const updated = {...challenge, EngagementChallengeParticipants: [participant]};
    return {loading: false, listAvailable: {...state.listAvailable, [challenge.id]: updated}};
  }
  return state;
};

export const sltEngagementChallengeState = (state: RootState) => sltEngagementEntities(state).engagementChallenge;
/** Newest first. */
export const sltAvailableEngagementChallengeList = createSelector([sltEngagementChallengeState], ({listAvailable}) =>
  Object.values(listAvailable)
    .sort(by(({createdAt}) => createdAt))
    .reverse(),
);
export const sltUnseenEngagementChallengeCount = (state: RootState) =>
  sltAvailableEngagementChallengeList(state).filter(({EngagementChallengeParticipants: [own]}) => own?.isSeen !== true)
    .length;
export const sltEngagementChallengeIsLoading = (state: RootState) => sltEngagementChallengeState(state).loading;

/** Perhaps only the answer was lost. */
const reloadFlow: AppEpic = action$ =>
  action$.pipe(
    filter(uploadManualChallengeProof.failure.match),
    filter(({payload}) => !isCancelled(payload)),
    map(() => fetchAvailableChallenges.request()),
  );

export const engagementChallengeEpics = combineEpics(
  requestFlow(fetchAvailableChallenges, 'newestOnly', ({engagement}) => engagement.challenges.showAvailable()),
  requestFlow(updateChallengeParticipantIsSeen, 'together', ({engagement}, {challengeId, participantId}) =>
    engagement.challenges.updateChallengeParticipantIsSeen(challengeId, participantId),
  ),
  requestFlow(uploadManualChallengeProof, 'together', async ({engagement}, {data, onSuccess}) => {
    const participant = await engagement.challenges.uploadManualChallengeProof(data);
    showToast(i18n.t('Proof uploaded successfully!'));
    onSuccess();
    return participant;
  }),
  toastFailures(uploadManualChallengeProof),
  reloadFlow,
);
