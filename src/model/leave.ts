import type {DateKey} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {dayOffAdjustmentBalanceWithGroupSchema} from './leaveBalance';

export const DayOffApplicationStatus = named('APPROVED', 'PENDING', 'REJECTED');
export type DayOffApplicationStatus = ValueOf<typeof DayOffApplicationStatus>;

/** HALFDAY is the first half. REMOVE takes a date out of the leave that spans it. */
export const DayType = named('HALFDAY', 'HALFDAYPM', 'FULLDAY', 'REMOVE');
export type DayType = ValueOf<typeof DayType>;

/** Who may approve one stage of an application. */
export const DayOffApprovalGroup = named(
  'INDIVIDUAL',
  'ALL_MANAGERS',
  'ALL_OWNERS',
  'ALL_MANAGERS_AND_OWNERS',
  'SECTION_MANAGERS',
  'SECTION_OWNERS',
);
export type DayOffApprovalGroup = ValueOf<typeof DayOffApprovalGroup>;

/** How much of one day of an application is taken. */
export interface DayTypeBreakdown {
  date: DateKey;
  dayType: DayType;
}
/** In the order of the dates. */
export type DayTypesByDate = Readonly<Record<DateKey, DayTypeBreakdown>>;

/** What somebody asks for: leave from one day to another, and how much of each day. */
export interface DayOffApplication {
  id: string;
  userId: string;
  organisationId?: string;
  typeId: string;
  startDate: DateKey;
  endDate: DateKey;
  dayTypeBreakdowns: readonly DayTypeBreakdown[];
  hoursPerDay?: number;
  reason?: string | null;
  attachmentLink?: string | null;
  status: DayOffApplicationStatus;
  approvingReason?: string | null;
  rejectingReason?: string | null;
  currentApprovalStage?: 1 | 2;
  firstApproverId?: string | null;
  firstApprovedAt?: string | null;
  secondApproverId?: string | null;
  secondApprovedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  dayOffAdjustmentBalanceId?: string | null;
  createdAt: string;
}

/** One day of leave of one person. */
export interface DayOff {
  id: string;
  userId: string;
  organisationId?: string;
  date: DateKey;
  typeId: string;
  dayType: DayType;
  hours?: number | null;
  reason?: string | null;
  /** The application that it came from; a manager's own assignment has none. */
  applicationId?: string | null;
  DayOffApplication?: DayOffApplication | null;
  dayOffAdjustmentBalanceId?: string | null;
}

export const dayOffApplicationsSchemaKey = 'DayOffApplications';
export const dayOffApplicationSchemaKey = 'DayOffApplication';
export const dayOffsSchemaKey = 'DayOffs';
export const dayOffsSchema = entity(dayOffsSchemaKey);
export const dayOffApplicationsSchema = entity(dayOffApplicationsSchemaKey, {DayOffs: [dayOffsSchema]});
export const dayOffApplicationWithAdjustmentsSchema = entity(dayOffApplicationsSchemaKey, {
  DayOffs: [dayOffsSchema],
  DayOffAdjustmentBalance: dayOffAdjustmentBalanceWithGroupSchema,
});
export const dayOffWithAdjustmentSchema = entity(dayOffsSchemaKey, {
  DayOffAdjustmentBalance: dayOffAdjustmentBalanceWithGroupSchema,
});
