/*
 * Shows the review cycles in which the caller takes part and accepts the written reviews. A cycle
 * is put together from several tables: its template, its reviewees, and for each reviewee the
 * result, the goal weightages and the scores. Submitting a review adds the result and the scores
 * and then moves the reviewee on from AWAITING_REVIEW, so it works once per reviewee row.
 */
import type {WrittenReview} from '@/store/engagement/actions';
import type {DemoRow} from '../demo';
import {placeId} from '../demo/staff';
import {add, where} from '../demo/table';
import {findRow, found, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

type Reviewee = DemoRow<'appraisalReviewees'>;
type Cycle = DemoRow<'appraisalCycles'>;

/**
 * A reviewer is recorded by the id of their place in the organisation, not by user id, hence
 * placeId. A self review may also be written by the person it is about.
 */
const mayWrite = (call: Call, {reviewerOudId, reviewType, userId}: Reviewee) =>
  reviewerOudId === placeId(call.organisationId, call.userId) || (reviewType === 'SELF' && userId === call.userId);

/**
 * Result and scores hang on the reviewee row, but weightages on the person's place and the cycle,
 * so reviewees of the same person in one cycle share them. The result is null until a review is
 * submitted.
 */
const withReview = ({demo}: Call, reviewee: Reviewee) => ({
  ...reviewee,
  AppraisalReviewResult: where(demo.appraisalResults, {revieweeId: reviewee.id})[0] ?? null,
  AppraisalGoalWeightage: where(demo.appraisalWeightages, {
    orgUserDetailId: reviewee.orgUserDetailId,
    reviewCycleId: reviewee.reviewCycleId,
  }),
  AppraisalGoalScore: where(demo.appraisalScores, {revieweeId: reviewee.id}),
});
const withReviewees = (call: Call, cycle: Cycle) => ({
  ...cycle,
  AppraisalTemplate: call.demo.appraisalTemplates.get(cycle.templateId),
  AppraisalReviewCycleReviewees: where(call.demo.appraisalReviewees, {reviewCycleId: cycle.id}).map(reviewee =>
    withReview(call, reviewee),
  ),
});
/** Whether the caller reviews somebody or is reviewed in a cycle. */
const takesPart = (call: Call, {id}: Cycle) =>
  where(call.demo.appraisalReviewees, {reviewCycleId: id}).some(
    reviewee => reviewee.userId === call.userId || mayWrite(call, reviewee),
  );

/** The staff review each other in cycles. */
export const appraisals: Resource = {
  'GET /appraisals/assigned-review-cycles': call =>
    ofOrganisation(call, call.demo.appraisalCycles)
      .filter(cycle => takesPart(call, cycle))
      .map(cycle => withReviewees(call, cycle)),
  'GET /appraisals/review-cycles/:id': call => {
    const cycle = findRow(call, call.demo.appraisalCycles);
    // Somebody who takes no part in the cycle makes this false, and found then refuses instead of
    // answering with the cycle.
    return withReviewees(call, found(takesPart(call, cycle) && cycle));
  },
  'GET /appraisals/goals/:id/weightages': call =>
    where(call.demo.appraisalWeightages, {orgUserDetailId: findRow(call, call.demo.orgUsers).id}),
  'GET /appraisals/goals/:id': call =>
    where(call.demo.appraisalWeightages, {orgUserDetailId: findRow(call, call.demo.orgUsers).id}).map(({id}) => ({id})),

  'POST /review-cycle-reviewees/:id/submit-review': (call: Call<WrittenReview['appraisalForm']>) => {
    const {demo, body} = call;
    const reviewee = findRow(call, demo.appraisalReviewees);
    if (!mayWrite(call, reviewee)) throw new Refusal(403, 'This review is not yours to write');
    // Checked before anything is written, so that a second submission can not add another result
    // and more scores.
    if (reviewee.appraisalProgress !== 'AWAITING_REVIEW') {
      throw new Refusal(400, 'This review has already been submitted');
    }
    const {id: revieweeId, reviewCycleId} = reviewee;
    // A reviewee does not name the template; it is reached through the cycle.
    const template = demo.appraisalTemplates.get(findRow(call, demo.appraisalCycles, reviewCycleId).templateId);
    // Points that are plain strings are dropped and the others kept. Without a template the scale
    // is empty.
    const scoreScale = (template?.scoreScale ?? []).flatMap(point => (typeof point === 'string' ? [] : point));
    add(demo.appraisalResults, {revieweeId, reviewResult: body.sections, scoreScale});
    for (const {goalWeightageId, ...score} of body.goalScores) {
      add(demo.appraisalScores, {revieweeId, appraisalGoalWeightageId: goalWeightageId, ...score});
    }
    // Closes the review: from here on the check above refuses it.
    reviewee.appraisalProgress = 'SUBMITTED';
    return withReview(call, reviewee);
  },
};
