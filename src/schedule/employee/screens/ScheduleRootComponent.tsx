/*
 * Builds the tabs of the employee's schedule and starts the loads that fill them. Results aren't
 * handled here: the loads are dispatched, and the tabs read the store for themselves. Whether the
 * user states availabilities decides both which tabs exist and whether availabilities are asked
 * for.
 */
import {useCallback} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {useLoadWhenShown} from '@/common/hooks/useLoadWhenShown';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {TabsComponent} from '@/common/layout/TabsComponent';
import {theme} from '@/common/theme';
import {sltCurrUserId} from '@/store/auth/selectors';
import {listOwnDayAvailabilities} from '@/store/schedule/employee/availabilityOperations';
import {sltStatesAvailability} from '@/store/schedule/employee/availabilitySelectors';
import {fetchShiftAvailabilityRequests} from '@/store/schedule/employee/requests';
import {sltIsAnswering} from '@/store/schedule/employee/shiftBatches';
import {fetchAllShiftsForSelf} from '@/store/schedule/shifts/shiftOperations';
import type {Dispatch} from '@/store/storeAccess';
import {AlertContainer} from './AlertContainer';
import {MyAvailabilitiesTab} from './MyAvailabilitiesTab';
import {RequestContainer} from './RequestContainer';
import {ShiftContainer} from './ShiftContainer';

/** The employee's shifts, availabilities and requests, one tab each. All are loaded whenever the screen is shown. */
export const ScheduleRootComponent = () => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const userId = useTypedSelector(sltCurrUserId);
  const statesAvailability = useTypedSelector(sltStatesAvailability);
  const isAnswering = useTypedSelector(sltIsAnswering);

  // The three loads have separate callbacks so that each one is renewed by its own dependencies
  // alone. A change of isAnswering, for example, gives the load of shifts a new function but
  // leaves this one as it is.
  useLoadWhenShown(useCallback(() => void dispatch(fetchShiftAvailabilityRequests.request()), [dispatch]));
  // Does nothing while there is no user id or while an answer is under way. When isAnswering turns
  // false, the callback is a new function that does load, so the flag has to stay among the
  // dependencies.
  useLoadWhenShown(
    useCallback(() => {
      // a shift that the user has just accepted may be theirs now, even if the answer was lost
      if (userId && !isAnswering) void dispatch(fetchAllShiftsForSelf(userId));
    }, [dispatch, userId, isAnswering]),
  );
  useLoadWhenShown(
    useCallback(() => {
      if (statesAvailability) void dispatch(listOwnDayAvailabilities());
    }, [dispatch, statesAvailability]),
  );

  // Creating these elements doesn't mount them, so a tab that is left out of the array below costs
  // nothing and loads nothing.
  const confirmed = {heading: t('Confirmed'), tabComponent: <ShiftContainer />};
  const grab = {heading: t('Grab'), tabComponent: <AlertContainer />};
  const forPartTimers = [
    {heading: t('Available Shifts'), tabComponent: <RequestContainer />},
    {heading: t('My Availabilities'), tabComponent: <MyAvailabilitiesTab />},
  ];
  // With stated availabilities the order is Confirmed, Available Shifts, My Availabilities, Grab;
  // without them just Confirmed and Grab remain.
  return (
    <View style={styles.screen}>
      <TabsComponent tabs={[confirmed, ...(statesAvailability ? forPartTimers : []), grab]} />
    </View>
  );
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: theme.color.white}});
