import type {Action} from 'redux';
import type {DateKey} from '@/core/dates';
import {updateStorefrontDate, updateStorefrontSelectedShift} from './actions';

interface StorefrontState {
  /** The day on show. Null stands for today, which depends on the organisation's time zone. */
  readonly date: DateKey | null;
  /** "now", "all" or a shift's id; null until the user has chosen for this day. */
  readonly selectedScheduleId: string | null;
}
const defaultState: StorefrontState = {date: null, selectedScheduleId: null};

export const storefront = (state = defaultState, action: Action): StorefrontState => {
  if (updateStorefrontDate.match(action)) return {date: action.payload, selectedScheduleId: null};
  if (updateStorefrontSelectedShift.match(action)) return {...state, selectedScheduleId: action.payload};
  return state;
};
