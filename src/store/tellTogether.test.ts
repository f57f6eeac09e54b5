import {legacy_createStore as createStore} from 'redux';
import {tellLater, tellTogether, tellTogetherEnhancer} from './tellTogether';

afterEach(() => jest.useRealTimers());

test('the screens hear once of actions that come together, and a little later of those that can wait', () => {
  const count = (sum: number | undefined = 0, {type}: {type: string}) => sum + (Number(type) || 0);
  const store = createStore(count, tellTogetherEnhancer);
  const seen: number[] = [];
  store.subscribe(() => seen.push(store.getState()));
  tellTogether([{type: '1'}, {type: '2'}, {type: '3'}]).forEach(store.dispatch);
  store.dispatch({type: '4'});
  expect(seen).toEqual([6, 10]);

  jest.useFakeTimers();
  ['5', '6'].forEach(type => store.dispatch(tellLater({type})));
  expect(seen).toEqual([6, 10]);
  jest.advanceTimersByTime(100);
  expect(seen).toEqual([6, 10, 21]);
});
