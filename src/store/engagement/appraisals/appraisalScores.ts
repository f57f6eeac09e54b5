import type {TFunction} from 'i18next';
import {groupBy} from '@/core/values';
import type {
  AppraisalGoalScore,
  AppraisalGoalWeightage,
  AppraisalReviewResult,
  AppraisalTemplate,
} from '@/model/appraisal';

interface ScoreEntry {
  sectionName: string;
  sectionScore: number;
  sectionMaxScore: number;
  /** Its share of the whole score. Without goals nothing is weighed. */
  sectionPercentage?: number;
}
/** The score of one part of a review. */
export interface ScoreBlock {
  title: string;
  /** Its share of the whole score. */
  totalPercentage: number;
  totalScore: number;
  maxScore: number;
  /** What it contributes to the whole score, in percent. */
  resultPercentage: number;
  sections: readonly ScoreEntry[];
}

const sumOf = <Item>(items: readonly Item[], valueOf: (item: Item) => number) =>
  items.reduce((sum, item) => sum + valueOf(item), 0);

/** Points out of a maximum as a part of `share`, in whole percent. */
export const getWeighted = (score: number, maximum: number, share = 100) =>
  maximum ? Math.floor((score * share) / maximum) : 0;

const blockOf = (title: string, totalPercentage: number, sections: readonly ScoreEntry[]): ScoreBlock => {
  const totalScore = sumOf(sections, ({sectionScore}) => sectionScore);
  const maxScore = sumOf(sections, ({sectionMaxScore}) => sectionMaxScore);
  const resultPercentage = getWeighted(totalScore, maxScore, totalPercentage);
  return {title, totalPercentage, totalScore, maxScore, resultPercentage, sections};
};

/** Of the questionnaire. Only what was rated counts. */
export const parseScore = (
  {reviewResult, scoreScale}: AppraisalReviewResult,
  {templateName}: AppraisalTemplate,
  share: number,
  includeGoals: boolean,
) =>
  blockOf(
    `${templateName} (${share}%)`,
    share,
    reviewResult.map(({sectionName, sectionContent}) => {
      const ratings = sectionContent.filter(({fieldType}) => fieldType === 'RADIO');
      return {
        sectionName,
        sectionScore: sumOf(ratings, ({answer}) => parseInt(answer || '0', 10)),
        sectionMaxScore: ratings.length * scoreScale.length,
        ...(includeGoals && {sectionPercentage: Math.round((share * 10) / reviewResult.length) / 10}),
      };
    }),
  );

/** Of the goals that the reviewer has scored. */
export const parseGoalScore = (
  goals: readonly AppraisalGoalWeightage[],
  scores: readonly AppraisalGoalScore[],
  {scoreScale}: AppraisalTemplate,
  share: number,
  t: TFunction,
) =>
  blockOf(
    t('Goals ({{totalGoalPercentage}}%)', {totalGoalPercentage: share}),
    share,
    goals.flatMap(({id, goalName, goalWeight}) => {
      const given = scores.find(({appraisalGoalWeightageId}) => appraisalGoalWeightageId === id);
      return given
        ? {
            sectionName: goalName ?? '',
            sectionScore: given.score,
            sectionMaxScore: scoreScale.length,
            sectionPercentage: goalWeight ?? 0,
          }
        : [];
    }),
  );

/** Several reviews as one: each counts as much as the others. */
export const getAverage = (reviews: readonly (readonly ScoreBlock[])[]): readonly ScoreBlock[] =>
  Object.values(groupBy(reviews.flat(), ({title}) => title)).flatMap(blocks => {
    const [first] = blocks;
    const entries = Object.values(
      groupBy(
        blocks.flatMap(({sections}) => sections.map((section, place) => ({place, section}))),
        ({place, section}) => `${place} ${section.sectionName}`,
      ),
    );
    const sections = entries.flatMap(([entry, ...others]) =>
      entry
        ? {
            ...entry.section,
            sectionScore: sumOf([entry, ...others], ({section}) => section.sectionScore),
            sectionMaxScore: sumOf([entry, ...others], ({section}) => section.sectionMaxScore),
          }
        : [],
    );
    return first ? blockOf(first.title, first.totalPercentage, sections) : [];
  });
