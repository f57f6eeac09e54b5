import {createSelector} from 'reselect';
import {WEEK_STATUS} from '@/model/week';
import {fixedCicoAppTourIds, scheduledCicoAppTourIds, timeTrackingAppTourIds} from '@/store/onboarding/actions';
import {sltCanStartAppTour, sltIsFixedCicoAppTourOn, sltIsScheduledCicoAppTourOn} from '@/store/onboarding/selectors';
import type {RootState} from '@/store/rootReducer';
import {sltShifts} from '@/store/schedule/shifts/shiftSelectors';
import {sltOwnShiftSlotsToday} from '@/store/schedule/shifts/shiftSlotSelectors';
import {sltAllWeeks} from '@/store/schedule/weeks/weekSelectors';

/** The demo shift of the guided tour that is on. */
const sltTourShiftId = (state: RootState) => {
  if (sltCanStartAppTour(state)) return timeTrackingAppTourIds.shift;
  if (sltIsScheduledCicoAppTourOn(state)) return scheduledCicoAppTourIds.shift;
  return sltIsFixedCicoAppTourOn(state) ? fixedCicoAppTourIds.shift : undefined;
};

/** The user's shifts of the day, as far as their week is published. A guided tour shows its demo shift alone. */
export const sltOwnPublishedShiftSlots = createSelector(
  [sltOwnShiftSlotsToday, sltShifts, sltAllWeeks, sltTourShiftId],
  (slots, shifts, weeks, tourShiftId) =>
    slots.filter(({shiftId}) =>
      tourShiftId ? shiftId === tourShiftId : weeks[shifts[shiftId]?.weekId ?? '']?.status === WEEK_STATUS.PUBLISHED,
    ),
);
