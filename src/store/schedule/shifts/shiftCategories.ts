import {entitySlice, when} from '@/core/entitySlice';
import type {ShiftCategory} from '@/model/shiftCategory';
import {updateOrgClaim} from '@/store/profile/actions';
import {fetchShiftCategories} from '../actions';

export const shiftCategories = entitySlice<ShiftCategory>('ShiftCategories', {
  on: [
    // this reply is not normalised: it holds the categories by id
    when(fetchShiftCategories.success, (_state, {payload}) => ({list: payload})),
    // while the app switches to another organisation, it must not offer the categories of the old one
    when(updateOrgClaim.request, () => ({list: {}})),
  ],
});
