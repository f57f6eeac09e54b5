import type {Action} from 'redux';
import {messageOf} from '@/core/apiError';
import type {JoinOrgRequest} from '@/model/joinOrgRequest';
import {cancelJoinOrgRequest, fetchOwnJoinOrgRequest, requestJoinOrg} from './actions';

interface NoOrgState {
  /** Why the last invite code was refused. */
  readonly errorMessage: string | null;
  /** Null until they are known. */
  readonly joinOrgRequests: readonly JoinOrgRequest[] | null;
  readonly isLoading: boolean;
}
const initialState: NoOrgState = {errorMessage: null, joinOrgRequests: null, isLoading: false};

export const noOrg = (state = initialState, action: Action): NoOrgState => {
  if (requestJoinOrg.request.match(action)) return {...state, errorMessage: null, isLoading: true};
  // what was known of the requests before is over
  if (requestJoinOrg.success.match(action) || cancelJoinOrgRequest.success.match(action)) return initialState;
  if (requestJoinOrg.failure.match(action)) {
    return {...state, errorMessage: messageOf(action.payload), isLoading: false};
  }
  return fetchOwnJoinOrgRequest.success.match(action) ? {...state, joinOrgRequests: action.payload} : state;
};
