import {createSelector} from 'reselect';
import {WEEK_STATUS} from '@/model/week';
import {fixedCicoAppTourIds, scheduledCicoAppTourIds, timeTrackingAppTourIds} from '@/store/onboarding/actions';
import {sltCanStartAppTour, sltIsFixedCicoAppTourOn, sltIsScheduledCicoAppTourOn} from '@/store/onboarding/selectors';
import type {RootState} from '@/store/rootReducer';
import {sltShifts} from '@/store/schedule/shifts/shiftSelectors';
import {sltOwnShiftSlotsToday} from '@/store/schedule/shifts/shiftSlotSelectors';
import {sltAllWeeks} from '@/store/schedule/weeks/weekSelectors';

/** The id of the demo shift while a guided tour runs. */
const sltTourShiftId = (state: RootState) => {
  if (sltCanStartAppTour(state)) return timeTrackingAppTourIds.shift;
  if (sltIsScheduledCicoAppTourOn(state)) return scheduledCicoAppTourIds.shift;
  return sltIsFixedCicoAppTourOn(state) ? fixedCicoAppTourIds.shift : undefined;
};

/** The user's shifts of the day whose week is published. During a guided tour only its demo shift is shown. */
export const sltOwnPublishedShiftSlots = createSelector(
  [sltOwnShiftSlotsToday, sltShifts, sltAllWeeks, sltTourShiftId],
  (slots, shifts, weeks, tourShiftId) =>
    slots.filter(({shiftId}) =>
      tourShiftId ? shiftId === tourShiftId : weeks[shifts[shiftId]?.weekId ?? '']?.status === WEEK_STATUS.PUBLISHED,
    ),
);
