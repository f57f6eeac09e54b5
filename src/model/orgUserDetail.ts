import type {DateKey} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import type {DayOffApprovalGroup} from './leave';

/** How a manager's phone shows a week: with a row for each employee, or as a list of shifts. */
export const MobileScheduleViewTypes = named('EMPLOYEE', 'SHIFT');
export type MobileScheduleViewType = ValueOf<typeof MobileScheduleViewTypes>;

/** A person's employment in one organisation. Somebody who works for two has two. Some names shorten it to "Oud". */
export interface OrgUserDetail {
  id: string;
  userId: string;
  /** The name of casual staff, whom the list of users lacks. */
  orgUserFirstName?: string | null;
  orgUserLastName?: string | null;
  joinDate?: DateKey | null;
  resignDate?: DateKey | null;
  /** Placed through Talvio, Rostiva's hiring product. */
  isCasual?: boolean;
  /** The person may send an `EditAttendanceRequest` (EAR). */
  allowSubmitEAR?: boolean;
  mobileScheduleDefaultView?: MobileScheduleViewType | null;
  /** The working hours that a full day of leave counts as. */
  defaultLeaveHour?: number | null;
  /** Who approves this person's leave. A second approval is needed only when the second group is set. */
  firstDayOffApprovalGroup?: DayOffApprovalGroup | null;
  firstDayOffApproverId?: string | null;
  secondDayOffApprovalGroup?: DayOffApprovalGroup | null;
  secondDayOffApproverId?: string | null;
}

export const orgUsersSchemaKey = 'OrgUsers';
export const orgUserDetailsSchemaKey = 'OrgUserDetails';
export const orgUserDetailsSchema = entity(orgUserDetailsSchemaKey);
