import {named, type ValueOf} from '@/core/named';

export const EngagementUserFeedbackRating = named('BAD', 'DECENT', 'GOOD');
export type EngagementUserFeedbackRating = ValueOf<typeof EngagementUserFeedbackRating>;
export const EngagementUserFeedbackTag = named(
  'GENERAL',
  'PEER_FEEDBACK',
  'SUPERVISOR_FEEDBACK',
  'MANAGER_FEEDBACK',
  'EMPLOYEE_FEEDBACK',
);
export type EngagementUserFeedbackTag = ValueOf<typeof EngagementUserFeedbackTag>;

/** What an employee says about a shift after it, or about the people they work with. */
export interface UserFeedback {
  rating: EngagementUserFeedbackRating;
  comment: string;
  isAnonymous: boolean;
  sectionId: string;
  tag: EngagementUserFeedbackTag;
}

export const engagementUserFeedbackSchemaKey = 'EngagementUserFeedback';
