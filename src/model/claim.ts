import type {DateKey, IsoTime} from '@/core/dates';
import {named, type ValueOf} from '@/core/named';

/** An approved claim waits for a pay run. It is PUBLISHED together with that. */
export const ClaimStatuses = named('PENDING', 'WITHDRAWN', 'APPROVED', 'REJECTED', 'PUBLISHED');
export type ClaimStatus = ValueOf<typeof ClaimStatuses>;

/** The service takes these texts, and the screens show them as they are. */
export const TaxCategory = {
  STANDARD_RATED_PURCHASES: 'Standard-Rated Purchases',
  NO_TAX: 'No Tax',
} as const;
export type TaxCategory = ValueOf<typeof TaxCategory>;

export const ClaimTypeStatuses = named('ACTIVE', 'INACTIVE');
type ClaimTypeStatus = ValueOf<typeof ClaimTypeStatuses>;

/** Any manager, or any owner, of the claimant's own section may approve. */
export const GroupApproverTypes = named('SECTION_MANAGERS', 'SECTION_OWNERS');
export const ClaimApproverTypes = {...GroupApproverTypes, ...named('INDIVIDUAL')};
export type ClaimApproverType = ValueOf<typeof ClaimApproverTypes>;

/** An expense claim as an employee sends it in: money that they spent for the shop and want back. */
export interface NewClaim {
  /** Photos of the receipts. */
  imageLinks: readonly string[];
  merchant: string;
  transactionDate: DateKey;
  /** In the organisation's currency: dollars, not cents. */
  amount: number;
  claimTypeId: string;
  /** The section for which the money was spent. */
  sectionId: string;
  remarks?: string;
  taxCategory?: TaxCategory;
}
/** A claim that was sent in. One or two people approve it, and a pay run then pays it out. */
export interface Claim extends Omit<NewClaim, 'taxCategory'> {
  id: string;
  userId: string;
  ClaimTaxCategory?: {category: TaxCategory; rateInPercent: number} | null;
  status: ClaimStatus;
  createdAt: IsoTime;
  firstApproverId?: string | null;
  secondApproverId?: string | null;
  firstApprovedAt?: IsoTime | null;
  secondApprovedAt?: IsoTime | null;
  rejectedBy?: string | null;
  rejectedAt?: IsoTime | null;
  /** Whether the first or the second approver rejected it. */
  rejectionStage?: 1 | 2 | null;
  rejectionReason?: string | null;
  /** The pay run that pays it out. Months run from 1 to 12. */
  payrunMonth?: number | null;
  payrunYear?: number | null;
  payrunPublishedAt?: IsoTime | null;
}
/** A kind of expense that the organisation pays back, such as transport. */
export interface ClaimType {
  id: string;
  name: string;
  description?: string | null;
  status: ClaimTypeStatus;
  createdAt: IsoTime;
}
/** Who approves the signed-in user's claims. An id is set only where the type is INDIVIDUAL. */
export interface ClaimApprover {
  firstApproverType?: ClaimApproverType;
  firstApproverId?: string | null;
  /** Null when one approval is enough. */
  secondApproverType?: ClaimApproverType | null;
  secondApproverId?: string | null;
}
