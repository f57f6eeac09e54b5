import type {Claim, ClaimType} from '@/model/claim';
import {KOPI, MATCHA, ORCHARD} from './people';
import {table, type OfOrganisation} from './table';
import {daysFrom} from './times';

/** Money that staff have spent for the organisation: the kinds that it pays back, and the claims so far. */
export const createClaims = (now: Date) => {
  const daysAgo = (days: number) => daysFrom(now, -days);
  const claimType = (id: string, organisationId: string, name: string, status: ClaimType['status'] = 'ACTIVE') => ({
    id,
    organisationId,
    name,
    description: `${name} for work. Please add the receipt.`,
    status,
    createdAt: '2024-01-01T00:00:00.000Z',
  });
  const claim = (
    id: string,
    userId: string,
    days: number,
    amount: number,
    merchant: string,
    others: Partial<Claim>,
  ) => ({
    id,
    userId,
    organisationId: KOPI,
    claimTypeId: 'transport',
    sectionId: ORCHARD,
    merchant,
    transactionDate: daysAgo(days + 1).slice(0, 10),
    amount,
    imageLinks: [],
    status: 'PENDING' as const,
    createdAt: daysAgo(days),
    ...others,
  });
  return {
    claimTypes: table([
      claimType('transport', KOPI, 'Transport'),
      claimType('supplies', KOPI, 'Supplies'),
      claimType('uniform', KOPI, 'Uniform', 'INACTIVE'),
      claimType('meals', MATCHA, 'Meals'),
    ]),
    claims: table<OfOrganisation<Claim>>([
      claim('taxi', 'u4', 1, 18.4, 'City Cab', {remarks: 'Last train missed after closing'}),
      claim('milk', 'u4', 12, 32.5, 'Corner Mart', {
        claimTypeId: 'supplies',
        status: 'REJECTED',
        rejectedBy: 'u2',
        rejectedAt: daysAgo(10),
        rejectionStage: 1,
        rejectionReason: 'The receipt can’t be read.',
      }),
      claim('apron', 'u4', 40, 25, 'Workwear House', {
        claimTypeId: 'uniform',
        status: 'APPROVED',
        firstApproverId: 'u2',
        firstApprovedAt: daysAgo(38),
        payrunMonth: now.getMonth() + 1,
        payrunYear: now.getFullYear(),
      }),
    ]),
  };
};
