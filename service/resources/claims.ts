/*
 * Answers the calls with which staff list claim types, hand in claims and withdraw them. A new
 * claim starts as PENDING, and a withdrawn one stays in the table under a new status, which is why
 * the list of own claims filters it out.
 */
import type {ClaimApprover, NewClaim} from '@/model/claim';
import {add, where} from '../demo/table';
import {demandPending, findOwn, findRow, ofOrganisation, Refusal, type Call, type Resource} from '../resource';

const approvers: ClaimApprover = {firstApproverType: 'SECTION_MANAGERS', secondApproverType: null};
const rates = {'Standard-Rated Purchases': 9, 'No Tax': 0};

/** Money that the staff have spent and want back. */
export const claims: Resource = {
  'GET /claim-types': call => ofOrganisation(call, call.demo.claimTypes),
  'GET /claim-approvers/own': () => approvers,
  'GET /claims/own': ({demo, userId, organisationId}) =>
    where(demo.claims, {userId, organisationId}).filter(({status}) => status !== 'WITHDRAWN'),
  'POST /claims': (call: Call<NewClaim>) => {
    // The category is taken out of the flat fields and stored with its rate: 'Standard-Rated
    // Purchases' becomes a ClaimTaxCategory with rateInPercent 9.
    const {taxCategory, ...claim} = call.body;
    if (findRow(call, call.demo.claimTypes, claim.claimTypeId).status !== 'ACTIVE')
      throw new Refusal(400, 'This claim type is not in use any more');
    // The row itself is not used. The lookup runs before add, so that a refusal here leaves no
    // claim behind.
    findRow(call, call.demo.sections, claim.sectionId);
    return add(call.demo.claims, {
      ...claim,
      userId: call.userId,
      organisationId: call.organisationId,
      status: 'PENDING',
      createdAt: call.demo.time().toISOString(),
      ClaimTaxCategory: taxCategory && {category: taxCategory, rateInPercent: rates[taxCategory]},
    });
  },
  'POST /claims/:id/withdraw': call =>
    Object.assign(demandPending(findOwn(call, call.demo.claims), 'Only a pending claim can be withdrawn'), {
      status: 'WITHDRAWN',
    }),
};
