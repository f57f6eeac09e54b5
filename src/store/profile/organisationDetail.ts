import type {Action} from 'redux';
import {receivedRecords, type Records} from '@/core/entitySlice';
import {organisationDetailSchemaKey, type OrganisationDetail} from '@/model/organisation';
import {fetchClockableShiftSlot} from '@/store/schedule/shifts/shiftSlotActions';
import {changeOrgDetails, showOrgDetails, updateChecklist} from './actions';

interface OrganisationDetailState {
  readonly isUpdating: boolean;
  readonly data: OrganisationDetail;
  /** The organisations of the user's own slots, which may be others than the current one. */
  readonly list: Records<OrganisationDetail>;
}

const initialState: OrganisationDetailState = {isUpdating: false, data: {timezone: 'Asia/Singapore'}, list: {}};

export const organisationDetail = (state = initialState, action: Action): OrganisationDetailState => {
  for (const {request, success, failure} of [showOrgDetails, updateChecklist, changeOrgDetails]) {
    if (request.match(action)) return {...state, isUpdating: true};
    if (success.match(action)) return {...state, isUpdating: false, data: action.payload};
    if (failure.match(action)) return {...state, isUpdating: false};
  }
  if (fetchClockableShiftSlot.success.match(action)) {
    const received = receivedRecords<OrganisationDetail>(action.payload, organisationDetailSchemaKey);
    return {...state, list: {...state.list, ...received}};
  }
  return state;
};
