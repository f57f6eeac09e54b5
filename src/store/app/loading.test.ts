import type {RootState} from '@/store/rootReducer';
import {loadingReducer, type Loading} from './loading';
import {sltIsLoadingByActionName} from './selectors';

const after = (...types: string[]) => types.reduce<Loading>((state, type) => loadingReducer(state, {type}), {});
const isLoading = (loading: Loading, ...actionNames: string[]) =>
  sltIsLoadingByActionName({loading} as RootState, {actionNames});

test.each<[string[], Loading]>([
  [['Fetch Own Payruns: Request'], {'Fetch Own Payruns': true}],
  [['Fetch Own Payruns: Request', 'Fetch Own Payruns: Failure'], {'Fetch Own Payruns': false}],
  [['wallPosts/fetchFeed/pending'], {'wallPosts/fetchFeed': true}],
  [['fetchCasuals/pending', 'fetchCasuals/rejected'], {fetchCasuals: false}],
  [['Request Reward Redemption : Request'], {'Request Reward Redemption ': true}],
  [['ASSIGN_SHIFTSLOT_REQUEST', 'wallPosts/pending/x'], {}],
])('%j leave the loading map as %j', (types, loading) => expect(after(...types)).toEqual(loading));

test('loading is looked up by a request type or a thunk’s prefix, not by a thunk’s full type', () => {
  const loading = after('Fetch Own Payruns: Request', 'wallPosts/fetchFeed/pending');
  expect(isLoading(loading, 'Other: Request', 'Fetch Own Payruns: Request')).toBe(true);
  expect(isLoading(loading, 'wallPosts/fetchFeed')).toBe(true);
  expect(isLoading(loading, 'wallPosts/fetchFeed/pending')).toBe(false);
  expect(isLoading(loading)).toBe(false);
});
