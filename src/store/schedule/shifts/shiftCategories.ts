import {entitySlice, when} from '@/core/entitySlice';
import type {ShiftCategory} from '@/model/shiftCategory';
import {updateOrgClaim} from '@/store/profile/actions';
import {fetchShiftCategories} from '../actions';

export const shiftCategories = entitySlice<ShiftCategory>('ShiftCategories', {
  on: [
    // this reply is not normalised: it is the map itself
    when(fetchShiftCategories.success, (_state, {payload}) => ({list: payload})),
    // the categories of the organisation that is being left must not be offered while the switch runs
    when(updateOrgClaim.request, () => ({list: {}})),
  ],
});
