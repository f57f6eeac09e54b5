import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, map, tap} from 'rxjs';
import {messageOf} from '@/core/apiError';
import type {AnyAsyncAction} from '@/core/asyncAction';
import i18n from '@/core/i18n';
import {makeOnce} from '@/core/makeOnce';
import {showToast} from '@/core/toast';
import {ClaimStatuses, type Claim, type NewClaim} from '@/model/claim';
import type {EpicDependencies} from '@/store/endpoints';
import {requestFlow, type AppEpic} from '@/store/requestFlow';
import {
  createClaim,
  fetchClaimTypes,
  fetchOwnClaimApprovers,
  fetchOwnClaims,
  fetchOwnPayruns,
  withdrawClaim,
} from './actions';

const fetchOwnPayrunsFlow = requestFlow(fetchOwnPayruns, 'newestOnly', ({payroll}, request) =>
  payroll.payruns.listOwn(request),
);
export const payrollEpics = combineEpics(fetchOwnPayrunsFlow);

/** Shows a toast when a write has succeeded or failed. */
const tellOutcome =
  (
    {success, failure}: AnyAsyncAction,
    done: () => string,
    failed: (reason: Record<string, string>) => string,
  ): AppEpic =>
  action$ =>
    action$.pipe(
      filter(({type}) => type === success.type || type === failure.type),
      tap(action => {
        if (action.type === success.type) return showToast(done());
        const {payload} = action as unknown as {payload: unknown};
        showToast(failed({errorType: action.type, errorMsg: messageOf(payload)}));
      }),
      ignoreElements(),
    );

const fetchClaimsFlow = requestFlow(fetchOwnClaims, 'newestOnly', ({claimsModule}) => claimsModule.claims.listOwn());

const fileClaim = ({claimsModule: {claims}}: EpicDependencies, claim: NewClaim) => {
  const isOfReceipt = ({imageLinks, status}: Claim) =>
    status !== ClaimStatuses.WITHDRAWN && imageLinks.some(link => claim.imageLinks.includes(link));
  return makeOnce('claim', {
    fields: claim,
    make: () => claims.create(claim),
    find: async () => Object.values(await claims.listOwn()).find(isOfReceipt),
    // nobody is paid twice for a receipt
    change: async arrived => {
      if (arrived && isOfReceipt(arrived)) await claims.withdraw(arrived.id);
    },
  });
};
const createClaimRequestFlow = combineEpics(
  requestFlow(createClaim, 'together', fileClaim),
  tellOutcome(
    createClaim,
    () => i18n.t('You have successfully submitted a claim!'),
    reason =>
      i18n.t('Failed to submit due to the following error: "{{errorType}} - {{errorMsg}}". Please try again.', reason),
  ),
);
const withdrawClaimFlow = combineEpics(
  requestFlow(withdrawClaim, 'together', ({claimsModule}, id) => claimsModule.claims.withdraw(id)),
  tellOutcome(
    withdrawClaim,
    () => i18n.t('You have withdrawn your claim submission.'),
    reason =>
      i18n.t(
        'Failed to withdraw due to the following error: "{{errorType}} - {{errorMsg}}". Please try again.',
        reason,
      ),
  ),
);
/** Loads the claims again after a failed write: if only the answer was lost, the service has made the change. */
const reloadFlow: AppEpic = action$ =>
  action$.pipe(
    filter(action => createClaim.failure.match(action) || withdrawClaim.failure.match(action)),
    map(() => fetchOwnClaims.request()),
  );
const fetchClaimTypesFlow = requestFlow(fetchClaimTypes, 'newestOnly', ({claimsModule}) =>
  claimsModule.claimTypes.list(),
);
const fetchClaimApproversFlow = requestFlow(fetchOwnClaimApprovers, 'newestOnly', ({claimsModule}) =>
  claimsModule.claimApprovers.own(),
);

export const claimsModuleEpics = combineEpics(
  fetchClaimsFlow,
  createClaimRequestFlow,
  withdrawClaimFlow,
  reloadFlow,
  fetchClaimTypesFlow,
  fetchClaimApproversFlow,
);
