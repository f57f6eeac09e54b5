import {combineReducers, type Action} from 'redux';
import type {Dispatch} from '../../app/store';
import {createMetaAsyncAction} from '../../core/asyncAction';
import {receivedRecords, type Entities, type ReceivedAction, type Records} from '../../core/entitySlice';
import {isCancelled} from '../../core/sessionScope';
import {listCasuals} from '../../store/endpoints/casuals';
import type {OrgUserDetail} from '../../store/entities/orgUserDetails';
import {orgUserDetailsSchemaKey} from '../../store/schemas';

const casuals = createMetaAsyncAction<void, Entities>(
  'fetchCasuals/pending',
  'fetchCasuals/fulfilled',
  'fetchCasuals/rejected',
);

interface CasualsState {
  readonly ids: readonly string[];
  readonly entities: Records<OrgUserDetail>;
}

const casualOrgUserDetails = (state: CasualsState = {ids: [], entities: {}}, action: Action): CasualsState => {
  if (!casuals.success.match(action)) return state;
  const entities = receivedRecords<OrgUserDetail>(action as ReceivedAction, orgUserDetailsSchemaKey) ?? {};
  return {ids: Object.keys(entities), entities};
};

/** The casual staff that the hiring product Talvio supplies, apart from the organisation's own. */
export const talvio = combineReducers({orgUserDetails: casualOrgUserDetails});

export const fetchCasuals = () => async (dispatch: Dispatch) => {
  dispatch(casuals.request());
  try {
    dispatch(casuals.success(await listCasuals()));
  } catch (error) {
    if (!isCancelled(error)) dispatch(casuals.failure(error));
  }
};
