import {createSelector} from 'reselect';
import type {RootState} from '../../app/rootReducer';
import {fixedCicoAppTourIds, scheduledCicoAppTourIds, timeTrackingAppTourIds} from '../../onboarding/state/actions';
import {
  sltCanStartAppTour,
  sltIsFixedCicoAppTourOn,
  sltIsScheduledCicoAppTourOn,
} from '../../onboarding/state/selectors';
import {sltAllWeeks} from '../../schedule/state/weekSelectors';
import {WEEK_STATUS} from '../../store/constants';
import {sltShifts} from '../../store/selectors/shifts';
import {sltOwnShiftSlotsToday} from '../../store/selectors/shiftSlots';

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
