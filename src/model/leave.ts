import type {DateKey, IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';
import {entity} from '@/core/normalise';
import {dayOffAdjustmentBalanceWithGroupSchema} from './leaveBalance';

// The screens say "leave"; the service says "day off". Both mean the same.

export const DayOffApplicationStatus = named('APPROVED', 'PENDING', 'REJECTED');
export type DayOffApplicationStatus = ValueOf<typeof DayOffApplicationStatus>;

/** HALFDAY is the first half of a day, HALFDAYPM the second. REMOVE leaves out a date in the middle of the leave. */
export const DayType = named('HALFDAY', 'HALFDAYPM', 'FULLDAY', 'REMOVE');
export type DayType = ValueOf<typeof DayType>;

/** Who may approve a leave application. Any one of the group is enough; INDIVIDUAL names a person. */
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
/** Sorted by date. */
export type DayTypesByDate = Readonly<Record<DateKey, DayTypeBreakdown>>;

/** An employee asks for leave from one day to another. When it is approved, each day of it becomes a `DayOff`. */
export interface DayOffApplication {
  id: string;
  userId: string;
  organisationId?: string;
  /** A `DayOffType`. */
  typeId: string;
  startDate: DateKey;
  endDate: DateKey;
  dayTypeBreakdowns: readonly DayTypeBreakdown[];
  /** The working hours that a full day of this leave counts as. */
  hoursPerDay?: number;
  reason?: string | null;
  attachmentLink?: string | null;
  status: DayOffApplicationStatus;
  approvingReason?: string | null;
  rejectingReason?: string | null;
  /** The stage that is waiting for an answer. */
  currentApprovalStage?: 1 | 2;
  firstApproverId?: string | null;
  firstApprovedAt?: IsoTime | null;
  secondApproverId?: string | null;
  secondApprovedAt?: IsoTime | null;
  rejectedBy?: string | null;
  rejectedAt?: IsoTime | null;
  /** The grant that it uses up, for leave that is granted case by case. */
  dayOffAdjustmentBalanceId?: string | null;
  createdAt: IsoTime;
}

/** One day on which one person is on leave. */
export interface DayOff {
  id: string;
  userId: string;
  organisationId?: string;
  date: DateKey;
  /** A `DayOffType`. */
  typeId: string;
  dayType: DayType;
  /** The working hours that it counts as. */
  hours?: number | null;
  reason?: string | null;
  /** The application that it came from. A day that a manager assigned has none. */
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
