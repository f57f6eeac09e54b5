import type {Action} from 'redux';
import type {Records} from '@/core/entitySlice';
import type {EngagementChallenge} from '@/model/challenge';
import {fetchAvailableChallenges, updateChallengeParticipantIsSeen, uploadManualChallengeProof} from '../actions';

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
    // the challenge may have left the list while its screen was open
    if (!challenge) return {...state, loading: false};
    const updated = {...challenge, EngagementChallengeParticipants: [participant]};
    return {loading: false, listAvailable: {...state.listAvailable, [challenge.id]: updated}};
  }
  return state;
};
