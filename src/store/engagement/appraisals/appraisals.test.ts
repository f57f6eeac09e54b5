import i18n from '@/core/i18n';
import type {
  AppraisalGoalWeightage,
  AppraisalReviewCycle,
  AppraisalReviewee,
  AppraisalTemplate,
} from '@/model/appraisal';
import {fetchOwnOrgUserDetail} from '@/store/team/actions';
import {openApp} from '@/testing/openApp';
import {fetchAppraisalCycles} from '../actions';
import {getReviewGroups, getShares, readReview, validate, writeReview} from './appraisalForm';
import {getAverage, parseGoalScore, parseScore} from './appraisalScores';
import {
  sltAppraisalReviewCycleRevieweesByOrgUserDetailId,
  sltAppraisalReviewCycleRevieweesFilteredByReviewType,
  sltOwnPendingReviewCycleActions,
} from './appraisalSelectors';

const cycle = {id: 'c', status: 'RUNNING', reviewTypes: ['SELF', 'DOWNWARD']} as unknown as AppraisalReviewCycle;
const reviewee = (
  id: string,
  person: string,
  reviewerOudId: string | null,
  appraisalProgress: AppraisalReviewee['appraisalProgress'] = 'AWAITING_REVIEW',
): AppraisalReviewee => ({
  id,
  reviewCycleId: 'c',
  userId: person,
  orgUserDetailId: `${person}-oud`,
  reviewType: reviewerOudId ? 'DOWNWARD' : 'SELF',
  reviewerOudId,
  appraisalProgress,
});
const byId = <Row extends {id: string}>(...rows: Row[]) => Object.fromEntries(rows.map(row => [row.id, row]));

/** What the person "me" sees of a cycle. */
const see = (reviewees: AppraisalReviewee[], changes: Partial<AppraisalReviewCycle> = {}, weighted: string[] = []) => {
  const {dispatch, getState} = openApp({as: 'employee'});
  dispatch(fetchOwnOrgUserDetail.success({id: 'me-oud', userId: 'me'}));
  dispatch(
    fetchAppraisalCycles.success({
      AppraisalReviewCycle: byId({...cycle, ...changes}),
      AppraisalReviewCycleReviewees: byId(...reviewees),
      AppraisalGoalWeightage: byId(
        ...weighted.map(person => ({id: person, reviewCycleId: 'c', orgUserDetailId: `${person}-oud`})),
      ),
    }),
  );
  const state = getState();
  const ids = (rows: readonly AppraisalReviewee[]) => rows.map(({id}) => id);
  const readableOf = (orgUserDetailId: string) =>
    ids(sltAppraisalReviewCycleRevieweesByOrgUserDetailId(state, {id: 'c', orgUserDetailId}));
  return {
    toWrite: ids(sltOwnPendingReviewCycleActions(state)),
    listed: ids(sltAppraisalReviewCycleRevieweesFilteredByReviewType(state, {id: 'c'})),
    readable: readableOf('me-oud'),
    readableOfRen: readableOf('ren-oud'),
  };
};

test('people review themselves first, and only then can their managers review them', () => {
  const mine = reviewee('mine', 'me', null);
  const ofRen = reviewee('of-ren', 'ren', 'me-oud');
  const byOthers = reviewee('by-others', 'ren', 'boss-oud');
  const renAwaited = reviewee('ren', 'ren', null);
  expect(see([mine, ofRen, byOthers, renAwaited])).toMatchObject({toWrite: ['mine'], listed: ['mine', 'of-ren']});
  const renDone = {...renAwaited, appraisalProgress: 'SUBMITTED' as const};
  expect(see([mine, ofRen, byOthers, renDone]).toWrite).toEqual(['mine', 'of-ren']);
  expect(see([ofRen]).toWrite).toEqual(['of-ren']);
  // nobody is scored on goals that are still to be set
  expect(see([mine, ofRen, renDone], {includeGoals: true}, ['me']).toWrite).toEqual(['mine']);
  expect(see([mine, ofRen], {status: 'ENDED'}).toWrite).toEqual([]);
});

test('people can read the reviews of others about them once these are published', () => {
  const own = reviewee('own', 'me', null, 'PUBLISHED');
  const submitted = reviewee('of-me', 'me', 'boss-oud', 'SUBMITTED');
  expect(see([own, submitted])).toMatchObject({listed: ['of-me'], readable: ['own']});
  expect(see([own, {...submitted, appraisalProgress: 'PUBLISHED'}]).readable).toEqual(['own', 'of-me']);
});

test('only the reviewer can read a colleague’s review, whoever sees its card', () => {
  const byOthers = reviewee('by-others', 'ren', 'boss-oud', 'SUBMITTED');
  expect(see([byOthers], {includeGoals: true})).toMatchObject({listed: ['by-others'], readableOfRen: []});
  const mine = reviewee('mine', 'ren', 'me-oud', 'SUBMITTED');
  expect(see([mine], {includeGoals: true})).toMatchObject({listed: ['mine'], readableOfRen: ['mine']});
});

const rating = (question: string) => ({question, fieldType: 'RADIO', mandatory: true}) as const;
const why = {question: 'Why?', fieldType: 'TEXT', placeholder: 'An example'} as const;
const template: AppraisalTemplate = {
  id: 't',
  templateName: 'Store Review',
  scoreScale: [1, 2, 3, 4, 5].map(scoreNumber => ({scoreNumber, scoreName: ''})),
  form: [
    {sectionName: 'Service', sectionContent: [rating('Quick'), why, rating('Kind'), why]},
    {sectionName: 'Team', sectionContent: [rating('Helps')]},
  ],
};
const goal = (id: string, goalWeight: number): AppraisalGoalWeightage => ({
  id,
  orgUserDetailId: 'me-oud',
  reviewCycleId: 'c',
  goalName: id,
  goalWeight,
});
const goals = [goal('foam', 20), goal('stock', 10)];

/** Fills the form in from the top. */
const write = (...given: string[]) => {
  const questions = getReviewGroups({template, goals}, 70, i18n.t).flatMap(({items}) =>
    items.flatMap(item => item.questions),
  );
  return Object.fromEntries(questions.map(({key}, index) => [key, given[index]]));
};
const submitted = (revieweeId: string, answers: ReturnType<typeof write>) => {
  const {sections, goalScores} = writeReview({template, goals}, answers);
  return {
    result: {id: 'r', revieweeId, reviewResult: sections, scoreScale: template.scoreScale},
    scores: goalScores.map(({goalWeightageId, ...score}) => ({
      id: goalWeightageId,
      revieweeId,
      appraisalGoalWeightageId: goalWeightageId,
      ...score,
    })),
  };
};

test('a saved review is read back as it was written, even if it has a question twice', () => {
  const answers = write('4', 'Smooth', '2', '', '4', 'Runs', '5', 'Smiles', '3');
  const {result, scores} = submitted('a', answers);
  expect(readReview(result, scores)).toEqual(answers);
  expect(JSON.stringify(result.reviewResult)).not.toContain('placeholder');
  expect(scores).toMatchObject([{score: 4, comments: 'Smooth'}, {score: 2}]);

  const groups = getReviewGroups({template, goals}, 70, i18n.t);
  expect(groups.map(({items}) => items.map(({heading}) => heading))).toEqual([
    ['Goal: foam (20%)', 'Goal: stock (10%)'],
    ['Service (35%)', 'Team (35%)'],
  ]);
  expect(validate(groups, answers)).toEqual([]);
  expect(validate(groups, write('4', '', '2', '', ' ', '', '5'))).toEqual(['Service/Quick/1', 'Team/Helps/1']);
});

test('goals and questionnaire are weighted in the score of one review, and in the average of several', () => {
  expect(getShares([goal('a', 33.3), goal('b', 33.3)])).toEqual({goalShare: 66.6, templateShare: 33.4});
  const {goalShare, templateShare} = getShares(goals);
  const scoresOf = (...given: string[]) => {
    const {result, scores} = submitted('a', write(...given));
    return [
      parseGoalScore(goals, scores, template, goalShare, i18n.t),
      parseScore(result, template, templateShare, true),
    ];
  };
  const own = scoresOf('4', '', '2', '', '4', '', '5', '', '3');
  expect(own).toMatchObject([
    {title: 'Goals (30%)', resultPercentage: 18, totalScore: 6, maxScore: 10},
    {
      title: 'Store Review (70%)',
      resultPercentage: 56,
      totalScore: 12,
      maxScore: 15,
      sections: [{sectionScore: 9, sectionMaxScore: 10, sectionPercentage: 35}, {sectionScore: 3}],
    },
  ]);
  expect(getAverage([own, scoresOf('2', '', '2', '', '2', '', '3', '', '1')])).toMatchObject([
    {resultPercentage: 15, totalScore: 10, maxScore: 20},
    {resultPercentage: 42, totalScore: 18, maxScore: 30, sections: [{sectionScore: 14}, {sectionScore: 4}]},
  ]);
});
