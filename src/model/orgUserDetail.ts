import type {DateKey} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {DayOffApprovalGroup} from './leave';

export const MobileScheduleViewTypes = named('EMPLOYEE', 'SHIFT');
export type MobileScheduleViewType = ValueOf<typeof MobileScheduleViewTypes>;

/** A person's employment in the organisation. */
export interface OrgUserDetail {
  id: string;
  userId: string;
  /** Only for staff whom the staff list lacks. */
  orgUserFirstName?: string | null;
  orgUserLastName?: string | null;
  joinDate?: DateKey | null;
  resignDate?: DateKey | null;
  /** Placed through the hiring product. */
  isCasual?: boolean;
  /** May ask for other times on the record of a shift. */
  allowSubmitEAR?: boolean;
  mobileScheduleDefaultView?: MobileScheduleViewType | null;
  defaultLeaveHour?: number | null;
  /** Who approves this person's leave. There is a second stage only when its group is set. */
  firstDayOffApprovalGroup?: DayOffApprovalGroup | null;
  firstDayOffApproverId?: string | null;
  secondDayOffApprovalGroup?: DayOffApprovalGroup | null;
  secondDayOffApproverId?: string | null;
}

export const orgUsersSchemaKey = 'OrgUsers';
export const orgUserDetailsSchemaKey = 'OrgUserDetails';
export const orgUserDetailsSchema = entity(orgUserDetailsSchemaKey);
