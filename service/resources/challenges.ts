/*
 * Lists the organisation's challenges, each with the caller's own participation, and lets the
 * caller update that participation. Proof sent in for a manual challenge puts it into review.
 */
import {where} from '../demo/table';
import {findOwn, ofOrganisation, type Call, type Resource} from '../resource';

/** Challenges by which the staff earn coins. */
export const challenges: Resource = {
  'GET /engagement-challenges/available': call =>
    ofOrganisation(call, call.demo.challenges).map(challenge => ({
      ...challenge,
      EngagementChallengeParticipants: where(call.demo.participants, {
        organisationId: call.organisationId,
        userId: call.userId,
        challengeId: challenge.id,
      }),
    })),
  'PATCH /engagement-challenges/:id/participant-is-seen': (call: Call<{ids: string[]}>) =>
    Object.assign(findOwn(call, call.demo.participants, call.body.ids[0]), {isSeen: true}),
  'POST /engagement-challenges/:id/manual-challenge-proofs': (
    call: Call<{participantId: string; remarks: string; imageLinks: string[]}>,
  ) => {
    // The participant id only picks the row; the remarks and the image links are stored as the
    // proof.
    const {participantId, ...proof} = call.body;
    // Replaces the progress and any earlier proof, and clears the remarks of an earlier rejection.
    return Object.assign(findOwn(call, call.demo.participants, participantId), {
      challengeProgress: {MANUAL: {PROGRESS: 'IN_REVIEW'}},
      ManualChallengeProof: {...proof, rejectionRemarks: null},
    });
  },
};
