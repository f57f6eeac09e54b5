import type {Language} from '@/model/language';
import {openApp} from '@/testing/openApp';
import {until} from '@/testing/service';
import {fetchLanguages, storePreAuthLanguage} from './actions';
import {sltLanguagesSortedByOrder, sltPreAuthLanguage} from './selectors';

const english: Language = {code: 'en', name: 'English', order: 1};
const french: Language = {code: 'fr', name: 'Français', order: 2};

test('languages load before anybody signs in; a failed load keeps them and the chosen one', async () => {
  const {dispatch, getState, answers, calls} = openApp({answers: {'GET /languages': {body: [french, english]}}});
  const load = () => {
    dispatch(fetchLanguages.request());
    return until(() => !getState().loading['Fetch Languages']);
  };
  dispatch(storePreAuthLanguage(french));
  await load();
  expect(sltLanguagesSortedByOrder(getState())).toEqual([english, french]);
  expect(calls[0]?.headers.authorization).toBeUndefined();

  answers['GET /languages'] = {status: 500};
  await load();
  expect(calls).toHaveLength(2);
  expect(sltLanguagesSortedByOrder(getState())).toEqual([english, french]);
  expect(sltPreAuthLanguage(getState())).toEqual(french);
});
