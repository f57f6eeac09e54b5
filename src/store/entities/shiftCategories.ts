import {entitySlice, type ReceivedAction, type Records} from '../../core/entitySlice';
import {fetchShiftCategories} from '../../schedule/state/actions';
import {actionTypes} from '../actionTypes';

/** A template that shifts are made from. */
export interface ShiftCategory {
  id: string;
  name: string;
  color?: string | null;
  /** Only the hours of these count. */
  timeStart: string;
  timeEnd: string;
  /** In minutes. */
  breakTime: number;
  /** Both set for a break at a fixed time. */
  breakTimeStart: string | null;
  breakTimeEnd: string | null;
  archivedAt: string | null;
}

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
