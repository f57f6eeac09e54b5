import {combineReducers, type Action} from 'redux';
import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import type {Dispatch} from '../../app/store';
import {createMetaAsyncAction} from '../../core/asyncAction';
import {receivedRecords, type Entities, type ReceivedAction, type Records} from '../../core/entitySlice';
import {isCancelled} from '../../core/sessionScope';
import {keyBy} from '../../core/values';
import type {OrgUserDetail} from '../../store/entities/orgUserDetails';
import {orgUserDetailsSchemaKey} from '../../store/schemas';
import {listCasuals} from '../endpoints/casuals';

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

/** The casual staff that the hiring product Talvio has placed here: the staff list lacks them. */
export const talvio = combineReducers({orgUserDetails: casualOrgUserDetails});

export const fetchCasuals = () => async (dispatch: Dispatch) => {
  dispatch(casuals.request());
  try {
    dispatch(casuals.success(await listCasuals()));
  } catch (error) {
    if (!isCancelled(error)) dispatch(casuals.failure(error));
  }
};

export const sltTalvioOrgUserDetailsState = ({talvio}: RootState) => talvio.orgUserDetails;
export const sltTalvioOrgUserDetails = (state: RootState) => sltTalvioOrgUserDetailsState(state).entities;
export const sltTalvioOudUserIdMap = createSelector([sltTalvioOrgUserDetails], details =>
  keyBy(Object.values(details), ({userId}) => userId),
);
/** Nothing for the organisation's own staff. */
export const sltTalvioOrgUserDetailByUserId = (
  state: RootState,
  {userId}: {userId: string},
): OrgUserDetail | undefined => sltTalvioOudUserIdMap(state)[userId];

export const getOrgUserName = ({orgUserFirstName, orgUserLastName}: Partial<OrgUserDetail> = {}) =>
  `${orgUserFirstName ?? ''} ${orgUserLastName ?? ''}`.trim();
