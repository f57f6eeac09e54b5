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

export interface UserFeedback {
  rating: EngagementUserFeedbackRating;
  comment: string;
  isAnonymous: boolean;
  sectionId: string;
  tag: EngagementUserFeedbackTag;
  /** The screen that follows. The clock flow shows its own success. */
  route: string;
}

export const engagementUserFeedbackSchemaKey = 'EngagementUserFeedback';
