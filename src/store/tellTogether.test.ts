import {legacy_createStore as createStore} from 'redux';
import {tellTogether, tellTogetherEnhancer} from './tellTogether';

test('the screens hear once of actions that come together, when all are done', () => {
  const count = (sum: number | undefined = 0, {type}: {type: string}) => sum + (Number(type) || 0);
  const store = createStore(count, tellTogetherEnhancer);
  const seen: number[] = [];
  store.subscribe(() => seen.push(store.getState()));
  tellTogether([{type: '1'}, {type: '2'}, {type: '3'}]).forEach(store.dispatch);
  store.dispatch({type: '4'});
  expect(seen).toEqual([6, 10]);
});
