import {applyMiddleware, combineReducers, legacy_createStore as createStore, type Action} from 'redux';
import {createEpicMiddleware} from 'redux-observable';
import type {Language} from '@/model/language';
import type {EpicDependencies} from '@/store/endpoints';
import type {RootState} from '@/store/rootReducer';
import {startWire, until} from '@/testing/wire';
import {fetchLanguages, storePreAuthLanguage} from './actions';
import {fetchLanguagesFlow} from './epics';
import {languages} from './languages';
import {languagesApi} from './languagesApi';
import {loadingReducer} from './loading';
import {sltLanguagesSortedByOrder, sltPreAuthLanguage} from './selectors';

const english: Language = {code: 'en', name: 'English', order: 1};
const french: Language = {code: 'fr', name: 'Français', order: 2};

test('languages load without a sign-in; a failed load forgets neither them nor the pick', async () => {
  const wire = await startWire({'GET /languages': {body: [french, english]}});
  const epics = createEpicMiddleware<Action, Action, RootState, EpicDependencies>({
    dependencies: {languages: languagesApi} as EpicDependencies,
  });
  const store = createStore(combineReducers({languages, loading: loadingReducer}), applyMiddleware(epics));
  const state = () => store.getState() as RootState;
  epics.run(fetchLanguagesFlow);

  store.dispatch(storePreAuthLanguage(french));
  store.dispatch(fetchLanguages.request());
  await until(() => !state().loading['Fetch Languages']);
  expect(sltLanguagesSortedByOrder(state())).toEqual([english, french]);
  expect(wire.calls[0]?.headers.authorization).toBeUndefined();

  wire.answers['GET /languages'] = {status: 500};
  store.dispatch(fetchLanguages.request());
  await until(() => !state().loading['Fetch Languages']);
  expect(wire.calls).toHaveLength(2);
  expect(sltLanguagesSortedByOrder(state())).toEqual([english, french]);
  expect(sltPreAuthLanguage(state())).toEqual(french);
  await wire.stop();
});
