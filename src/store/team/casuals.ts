import {combineReducers, type Action} from 'redux';
import {createMetaAsyncAction} from '@/core/asyncAction';
import {receivedRecords, type Entities, type Records} from '@/core/entitySlice';
import {orgUserDetailsSchemaKey, type OrgUserDetail} from '@/model/orgUserDetail';

export const casualsActions = createMetaAsyncAction<void, Entities>(
  'fetchCasuals/pending',
  'fetchCasuals/fulfilled',
  'fetchCasuals/rejected',
);

interface CasualsState {
  readonly ids: readonly string[];
  readonly entities: Records<OrgUserDetail>;
}

const casualOrgUserDetails = (state: CasualsState = {ids: [], entities: {}}, action: Action): CasualsState => {
  if (!casualsActions.success.match(action)) return state;
  const entities = receivedRecords<OrgUserDetail>(action.payload, orgUserDetailsSchemaKey) ?? {};
  return {ids: Object.keys(entities), entities};
};

/** The casual staff that the hiring product Talvio has placed here: the staff list lacks them. */
export const talvio = combineReducers({orgUserDetails: casualOrgUserDetails});
