import {createBottomTabNavigator} from '@react-navigation/bottom-tabs';
import {CommonActions} from '@react-navigation/native';
import {act} from '@testing-library/react-native';
import {useCallback} from 'react';
import {useDispatch} from 'react-redux';
import {tellFailedRead} from '@/core/failedReads';
import {navigationRef} from '@/store/navigation/navigationService';
import type {Dispatch} from '@/store/storeAccess';
import {fetchOwnClockRequests} from '@/store/timesheet/requests/clockRequestOperations';
import {fetchUnseenCount} from '@/store/wall/wallPostOperations';
import {openApp} from '@/testing/openApp';
import {refusal, until} from '@/testing/service';
import {ErrorToast} from '../toasts/ErrorToast';
import {useLoadWhenShown} from './useLoadWhenShown';

test('what a screen repeats by itself is told once, however often it fails', async () => {
  const answers = {
    'GET /wall/unseen-count': refusal(500, 'No count'),
    'GET /clock-requests/clockable': refusal(500, 'No requests'),
  };
  const {openScreen, sent, toasts, getState} = openApp({as: 'employee', answers});
  openScreen(() => {
    const dispatch = useDispatch<Dispatch>();
    const load = useCallback(() => {
      void dispatch(fetchUnseenCount());
      void dispatch(fetchOwnClockRequests());
    }, [dispatch]);
    useLoadWhenShown(load);
    return <ErrorToast />;
  });
  const isRefused = () => getState().loads.clockRequests?.hasFailed === true;
  await until(isRefused);
  await until(() => sent('GET /clock-requests/clockable').length > 1);
  await until(isRefused);
  expect(sent('GET /wall/unseen-count')).toHaveLength(2);
  expect(toasts.sort()).toEqual(['No count', 'No requests']);
});

test.each([
  [false, 1],
  [true, 2],
])('a screen is kept for those who come back soon, unless a part of it could not be loaded: %s', (hasFailed, loads) => {
  const load = jest.fn();
  const Kept = () => {
    useLoadWhenShown(load, {keptMinutes: 1});
    return null;
  };
  const {Navigator, Screen} = createBottomTabNavigator();
  openApp({as: 'employee'}).show(
    <Navigator>
      <Screen name="kept" component={Kept} />
      <Screen name="other">{() => null}</Screen>
    </Navigator>,
  );
  const open = (name: string) => act(() => navigationRef.dispatch(CommonActions.navigate(name)));
  open('other');
  if (hasFailed) tellFailedRead();
  open('kept');
  expect(load).toHaveBeenCalledTimes(loads);
});
