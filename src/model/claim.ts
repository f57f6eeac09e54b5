import {named, type ValueOf} from '@/core/named';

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

/** What the form of a new claim sends. */
export interface NewClaim {
  /** The links of the receipts' photos. */
  imageLinks: readonly string[];
  merchant: string;
  /** YYYY-MM-DD */
  transactionDate: string;
  /** In the main unit of the organisation's currency. */
  amount: number;
  claimTypeId: string;
  /** Where the money was spent. */
  sectionId: string;
  remarks?: string;
  taxCategory?: TaxCategory;
}
export interface Claim extends Omit<NewClaim, 'taxCategory'> {
  id: string;
  userId: string;
  ClaimTaxCategory?: {category: TaxCategory; rateInPercent: number} | null;
  status: ClaimStatus;
  createdAt: string;
  firstApproverId?: string | null;
  secondApproverId?: string | null;
  firstApprovedAt?: string | null;
  secondApprovedAt?: string | null;
  rejectedBy?: string | null;
  rejectedAt?: string | null;
  rejectionStage?: 1 | 2 | null;
  rejectionReason?: string | null;
  /** The pay run that brings the money; its month is 1 to 12. */
  payrunMonth?: number | null;
  payrunYear?: number | null;
  payrunPublishedAt?: string | null;
}
export interface ClaimType {
  id: string;
  name: string;
  description?: string | null;
  status: ClaimTypeStatus;
  createdAt: string;
}
/** Who approves the user's claims. */
export interface ClaimApprover {
  firstApproverType?: ClaimApproverType;
  firstApproverId?: string | null;
  /** Null when one approval is enough. */
  secondApproverType?: ClaimApproverType | null;
  secondApproverId?: string | null;
}
