import {entitySlice, type ReceivedAction, type Records} from '@/core/entitySlice';
import type {ShiftCategory} from '@/model/shiftCategory';
import {actionTypes} from '@/store/app/actionTypes';
import {fetchShiftCategories} from '../actions';

export const shiftCategories = entitySlice<ShiftCategory>('ShiftCategories', {
  on: {
    // this reply is not normalised: it is the map itself
    [fetchShiftCategories.success.type]: (_state, {payload}: ReceivedAction<Records<ShiftCategory>>) => ({
      list: payload,
    }),
    // the categories of the organisation that is being left must not be offered while the switch runs
    [actionTypes.UPDATING_ORG_CLAIM]: () => ({list: {}}),
  },
});
