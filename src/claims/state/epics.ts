import {combineEpics} from 'redux-observable';
import {filter, ignoreElements, tap} from 'rxjs';
import type {AnyAsyncAction} from '../../core/asyncAction';
import {messageOf} from '../../core/callService';
import i18n from '../../core/i18n';
import {navigationService} from '../../core/navigation';
import {requestFlow, type AppEpic} from '../../core/requestFlow';
import {ProfileRoutes} from '../../core/routes';
import {showToast} from '../../core/toast';
import {createClaim, fetchClaimTypes, fetchOwnClaimApprovers, fetchOwnClaims, withdrawClaim} from './actions';

/** Tells how a write has ended. */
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

/** The form of a claim closes once the service has it, if the user is still there. */
const leaveFormFlow: AppEpic = action$ =>
  action$.pipe(
    filter(createClaim.success.match),
    filter(() => navigationService.getCurrentRoute()?.name === ProfileRoutes.ADD_CLAIM),
    tap(() => navigationService.navigate(ProfileRoutes.MY_CLAIMS)),
    ignoreElements(),
  );

export const fetchClaimsFlow = requestFlow(fetchOwnClaims, 'newestOnly', ({claimsModule}) =>
  claimsModule.claims.listOwn(),
);
export const createClaimRequestFlow = combineEpics(
  requestFlow(createClaim, 'together', ({claimsModule}, claim) => claimsModule.claims.create(claim)),
  leaveFormFlow,
  tellOutcome(
    createClaim,
    () => i18n.t('You have successfully submitted a claim!'),
    reason =>
      i18n.t('Failed to submit due to the following error: "{{errorType}} - {{errorMsg}}". Please try again.', reason),
  ),
);
export const withdrawClaimFlow = combineEpics(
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
export const fetchClaimTypesFlow = requestFlow(fetchClaimTypes, 'newestOnly', ({claimsModule}) =>
  claimsModule.claimTypes.list(),
);
export const fetchClaimApproversFlow = requestFlow(fetchOwnClaimApprovers, 'newestOnly', ({claimsModule}) =>
  claimsModule.claimApprovers.own(),
);

export const claimsModuleEpics = combineEpics(
  fetchClaimsFlow,
  createClaimRequestFlow,
  withdrawClaimFlow,
  fetchClaimTypesFlow,
  fetchClaimApproversFlow,
);
