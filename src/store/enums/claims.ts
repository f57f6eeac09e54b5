import {named, type ValueOf} from '../../core/named';

export const ClaimStatuses = named('PENDING', 'WITHDRAWN', 'APPROVED', 'REJECTED', 'PUBLISHED');
export type ClaimStatus = ValueOf<typeof ClaimStatuses>;

/** Sent and shown as they are. */
export const TaxCategory = {
  STANDARD_RATED_PURCHASES: 'Standard-Rated Purchases',
  NO_TAX: 'No Tax',
} as const;
export type TaxCategory = ValueOf<typeof TaxCategory>;

export const ClaimTypeStatuses = named('ACTIVE', 'INACTIVE');
export type ClaimTypeStatus = ValueOf<typeof ClaimTypeStatuses>;

/** Groups of the claimant's own section. */
export const GroupApproverTypes = named('SECTION_MANAGERS', 'SECTION_OWNERS');
export const ClaimApproverTypes = {...GroupApproverTypes, ...named('INDIVIDUAL')};
export type ClaimApproverType = ValueOf<typeof ClaimApproverTypes>;

export const PayrunPeriods = named('ADHOC', 'WHOLE_MONTH');
export type PayrunPeriod = ValueOf<typeof PayrunPeriods>;
export const PayrunPeriodLabels: Record<PayrunPeriod, string> = {ADHOC: 'Adhoc', WHOLE_MONTH: 'Whole Month'};
export const PayrunStatuses = named('GENERATING', 'PENDING', 'PUBLISHED');
export const PaymentStatuses = named('PENDING', 'SCHEDULED_PUBLISH', 'PUBLISHED');
