import type {TFunction} from 'i18next';
import type {Records} from '@/core/entitySlice';
import {nearestWholeNumber, toTwoDecimals} from '@/core/values';
import type {
  AnsweredQuestion,
  AppraisalGoalScore,
  AppraisalGoalWeightage,
  AppraisalQuestion,
  AppraisalReviewResult,
  AppraisalSection,
  AppraisalTemplate,
} from '@/model/appraisal';
import type {WrittenReview} from '../actions';

/** The answers of a review, by the key of their question. */
export type ReviewAnswers = Readonly<Record<string, string | undefined>>;

interface ReviewQuestion extends AppraisalQuestion {
  key: string;
}
interface ReviewGroup {
  title: string;
  items: readonly {heading: string; questions: readonly ReviewQuestion[]}[];
}

/**
 * Returns a key for each question of each section. Questions have no ids, so a key consists of the section, the text
 * and a number that tells equal texts apart.
 */
const keysOf = (sections: readonly AppraisalSection<Pick<AppraisalQuestion, 'question'>>[]) => {
  const seen: Record<string, number> = {};
  return sections.map(({sectionName, sectionContent}) =>
    sectionContent.map(({question}) => {
      const text = `${sectionName}/${question}`;
      seen[text] = (seen[text] ?? 0) + 1;
      return `${text}/${seen[text]}`;
    }),
  );
};
const scoreKey = (goalId: string) => `goal/${goalId}/score`;
const commentsKey = (goalId: string) => `goal/${goalId}/comments`;

/** Returns the shares of the goals and of the questionnaire in the whole score, in percent. */
export const getShares = (goals: readonly AppraisalGoalWeightage[]) => {
  const sum = goals.reduce((total, {goalWeight}) => total + (goalWeight ?? 0), 0);
  return {goalShare: toTwoDecimals(sum), templateShare: toTwoDecimals(100 - sum)};
};

interface Form {
  template: AppraisalTemplate;
  /** The goals on which the person is scored. Absent in a cycle without goals. */
  goals?: readonly AppraisalGoalWeightage[];
}

/** Returns the questions of a review in the order of the screen: first the goals, then the questionnaire. */
export const getReviewGroups = (
  {template, goals}: Form,
  templateShare: number,
  t: TFunction,
): readonly ReviewGroup[] => {
  const {templateName, form} = template;
  const keys = keysOf(form);
  const sectionShare = nearestWholeNumber(templateShare / form.length);
  const questionnaire = {
    title: `${templateName} (${templateShare}%)`,
    items: form.map(({sectionName, sectionContent}, section) => ({
      heading: goals ? `${sectionName} (${sectionShare}%)` : sectionName,
      questions: sectionContent.map((question, place) => ({...question, key: keys[section]?.[place] ?? ''})),
    })),
  };
  if (!goals) return [questionnaire];
  const ownGoals = {
    title: t('Goals ({{totalGoalPercentage}}%)', {totalGoalPercentage: getShares(goals).goalShare}),
    items: goals.map(({id, goalName, goalDescription, goalWeight}) => ({
      heading: t('Goal: {{goalName}} ({{goalPercentage}}%)', {goalName, goalPercentage: goalWeight ?? 0}),
      questions: [
        {key: scoreKey(id), question: goalDescription ?? '', fieldType: 'RADIO' as const, mandatory: true},
        {key: commentsKey(id), question: t('Comments (optional)'), fieldType: 'TEXT' as const},
      ],
    })),
  };
  return [ownGoals, questionnaire];
};

export const isMissing = ({key, mandatory}: ReviewQuestion, answers: ReviewAnswers) =>
  Boolean(mandatory) && !answers[key]?.trim();
/** Returns the keys of the mandatory questions without an answer, from the top of the form. */
export const validate = (groups: readonly ReviewGroup[], answers: ReviewAnswers) =>
  groups
    .flatMap(({items}) => items.flatMap(({questions}) => questions))
    .filter(question => isMissing(question, answers))
    .map(({key}) => key);

/** Turns the answers into the form that the service takes. */
export const writeReview = ({template, goals = []}: Form, answers: ReviewAnswers): WrittenReview['appraisalForm'] => {
  const keys = keysOf(template.form);
  return {
    sections: template.form.map((section, index) => ({
      ...section,
      sectionContent: section.sectionContent.map(({placeholder: _hint, ...question}, place): AnsweredQuestion => ({
        ...question,
        answer: answers[keys[index]?.[place] ?? ''],
      })),
    })),
    goalScores: goals.map(({id}) => ({
      goalWeightageId: id,
      score: Number(answers[scoreKey(id)]),
      comments: answers[commentsKey(id)],
    })),
  };
};

/** Returns the answers of a written review, for showing it. */
export const readReview = (
  result: AppraisalReviewResult | undefined,
  scores: readonly AppraisalGoalScore[] = [],
): ReviewAnswers => {
  const sections = result?.reviewResult ?? [];
  const keys = keysOf(sections).flat();
  const answers: Records<string> = Object.fromEntries(
    sections
      .flatMap(({sectionContent}) => sectionContent)
      .map(({answer}, index) => [keys[index], String(answer ?? '')]),
  );
  const ofGoals = scores.flatMap(({appraisalGoalWeightageId: id, score, comments}) => [
    [scoreKey(id), String(score)],
    [commentsKey(id), comments ?? ''],
  ]);
  return {...answers, ...Object.fromEntries(ofGoals)};
};
