/*
 * Builds the starting tables for appraisals, linked by plain text ids: a reviewee entry names its
 * cycle, and results and goal scores name the reviewee entry. The form and the score scale are
 * shared by the template and the results, and small helpers inside createAppraisals make the rows.
 * Dates count back from the given moment, so the cycles keep their age whenever the demo starts.
 */
import type {
  AppraisalGoalScore,
  AppraisalGoalWeightage,
  AppraisalReviewCycle,
  AppraisalReviewee,
  AppraisalReviewResult,
  AppraisalSection,
  AppraisalTemplate,
  ScorePoint,
} from '@/model/appraisal';
import {MATCHA} from './people';
import {table, type OfOrganisation} from './table';
import {daysFrom} from './times';

/** The service stores some parts of a template as JSON texts. */
type Template = Omit<AppraisalTemplate, 'form' | 'scoreScale'> & {
  /**
   * Either field may mix objects and JSON texts. The template below has its sections as texts but
   * its scale as objects, so a reader must cope with both.
   */
  form: (AppraisalSection | string)[];
  scoreScale: (ScorePoint | string)[];
};

/**
 * The numbers start at 1, from Poor as 1 to Excellent as 5. The radio answers below are such
 * numbers written as texts.
 */
const scoreScale = ['Poor', 'Fair', 'Good', 'Very good', 'Excellent'].map((scoreName, index) => ({
  scoreNumber: index + 1,
  scoreName,
}));
/**
 * The order of the questions matters, because answers are matched to them by position alone. A
 * question put in the middle would shift the later answers of every result below.
 */
const form: AppraisalSection[] = [
  {
    sectionName: 'Service',
    sectionContent: [
      {question: 'Greets every guest within a minute', fieldType: 'RADIO', mandatory: true},
      {question: 'Knows the menu', fieldType: 'RADIO', mandatory: true},
      {
        question: 'An example',
        fieldType: 'TEXT',
        mandatory: true,
        placeholder: 'What happened, and what came of it?',
      },
    ],
  },
  {
    sectionName: 'Teamwork',
    sectionContent: [
      {question: 'Helps without being asked', fieldType: 'RADIO', mandatory: true},
      {question: 'An example', fieldType: 'TEXT', mandatory: false, placeholder: 'Only if one comes to mind'},
    ],
  },
];
/**
 * Deals one flat list of answers out over all sections in turn. Ren's four answers fill the three
 * questions on service and the first on teamwork; the fifth, which is optional, gets an empty
 * text. Answers beyond the last question are dropped, and so are the placeholders.
 */
const answered = (...answers: string[]) => {
  const rest = [...answers];
  return form.map(({sectionName, sectionContent}) => ({
    sectionName,
    sectionContent: sectionContent.map(({placeholder: _hint, ...question}) => ({
      ...question,
      answer: rest.shift() ?? '',
    })),
  }));
};

const MEI_LING = {userId: 'u2', orgUserDetailId: `${MATCHA}-u2`};
const REN = {userId: 'u42', orgUserDetailId: `${MATCHA}-u42`};
const SAKURA = `${MATCHA}-u41`;

/** Matcha Stand reviews its staff. One cycle has reviews to write, the other one has results to read. */
export const createAppraisals = (now: Date) => {
  const daysAgo = (days: number) => daysFrom(now, -days);
  // A cycle is created two days before it starts: with 5 days, it started 5 days ago and was
  // created 7 days ago.
  const cycle = (id: string, cycleName: string, days: number): OfOrganisation<AppraisalReviewCycle> => ({
    id,
    organisationId: MATCHA,
    cycleName,
    description: 'An honest look at how we work together. Take your time.',
    status: 'RUNNING',
    startedAt: daysAgo(days),
    createdAt: daysAgo(days + 2),
    createdBy: 'u41',
    reviewTypes: ['SELF', 'DOWNWARD'],
    includeGoals: true,
    finalScore: 'DOWNWARD',
    templateId: 'store-review',
  });
  // The type follows from the reviewer, so the two cannot disagree: null makes it a self-review,
  // and an id makes it a downward one.
  const reviewee = (
    id: string,
    reviewCycleId: string,
    person: typeof MEI_LING,
    reviewerOudId: string | null,
    appraisalProgress: AppraisalReviewee['appraisalProgress'] = 'AWAITING_REVIEW',
  ): AppraisalReviewee => ({
    id,
    reviewCycleId,
    ...person,
    reviewType: reviewerOudId ? 'DOWNWARD' : 'SELF',
    reviewerOudId,
    appraisalProgress,
  });
  const result = (revieweeId: string, ...answers: string[]): AppraisalReviewResult => ({
    id: `${revieweeId}-result`,
    revieweeId,
    reviewResult: answered(...answers),
    scoreScale,
  });
  // The ids join cycle, user and goal, as in 'spring-u2-whisk'. The scores below spell out two of
  // these ids, so a change to the pattern must be made there too.
  const goals = (reviewCycleId: string, {userId, orgUserDetailId}: typeof MEI_LING): AppraisalGoalWeightage[] => [
    {
      id: `${reviewCycleId}-${userId}-whisk`,
      orgUserDetailId,
      reviewCycleId,
      goalName: 'The perfect foam',
      goalDescription: 'Whisks a bowl without lumps in under a minute.',
      goalWeight: 20,
    },
    {
      id: `${reviewCycleId}-${userId}-stock`,
      orgUserDetailId,
      reviewCycleId,
      goalName: 'Stock',
      goalDescription: 'Counts the tea each Friday.',
      goalWeight: 10,
    },
  ];
  // Fits only the spring reviews of u2, since the goal ids are fixed. The review's own id keeps
  // the scores of the self-review apart from those of the downward one.
  const scores = (revieweeId: string, whisk: number, stock: number): AppraisalGoalScore[] => [
    {
      id: `${revieweeId}-whisk`,
      revieweeId,
      appraisalGoalWeightageId: 'spring-u2-whisk',
      score: whisk,
      comments: 'Smooth and quick.',
    },
    {id: `${revieweeId}-stock`, revieweeId, appraisalGoalWeightageId: 'spring-u2-stock', score: stock},
  ];

  // In autumn only Ren's submitted self-review has a result, and the three entries that still
  // await review have none. Both spring reviews are published, and each has a result and two goal
  // scores. A new entry past AWAITING_REVIEW needs its rows added by hand in the same way.
  return {
    appraisalTemplates: table<Template>([
      {
        id: 'store-review',
        templateName: 'Store Review',
        description: 'Rate what you have seen yourself, and give examples.',
        form: form.map(section => JSON.stringify(section)),
        scoreScale,
      },
    ]),
    appraisalCycles: table([cycle('autumn', 'Autumn Review', 5), cycle('spring', 'Spring Review', 180)]),
    appraisalReviewees: table([
      reviewee('autumn-own', 'autumn', MEI_LING, null),
      reviewee('autumn-of-own', 'autumn', MEI_LING, SAKURA),
      reviewee('autumn-ren', 'autumn', REN, null, 'SUBMITTED'),
      reviewee('autumn-of-ren', 'autumn', REN, MEI_LING.orgUserDetailId),
      reviewee('spring-own', 'spring', MEI_LING, null, 'PUBLISHED'),
      reviewee('spring-of-own', 'spring', MEI_LING, SAKURA, 'PUBLISHED'),
    ]),
    appraisalResults: table([
      result('autumn-ren', '4', '4', 'I learnt the names of our regulars.', '5'),
      result('spring-own', '4', '3', 'I calmed a guest whose order was lost.', '4', 'I took over two shifts.'),
      result('spring-of-own', '5', '4', 'Guests ask for her by name.', '3'),
    ]),
    appraisalWeightages: table([...goals('autumn', MEI_LING), ...goals('autumn', REN), ...goals('spring', MEI_LING)]),
    appraisalScores: table([...scores('spring-own', 3, 4), ...scores('spring-of-own', 4, 2)]),
  };
};
