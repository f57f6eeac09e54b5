import {loadResources} from '.';
import i18n from '../core/i18n';

beforeAll(loadResources);

test.each([
  ['fr-CA', 'Save', {}, 'Enregistrer'],
  ['ja-JP', 'Save', {}, '保存'],
  ['de', 'Save', {}, 'Save'],
  // what French leaves to English follows the English plural
  ['fr', '{{count}} Role', {count: 1}, '1 Role'],
  ['fr', '{{count}} Role', {count: 2}, '2 Roles'],
  ['id', '{{count}} Role', {count: 1}, '1 Posisi'],
  ['vi', 'Requested on {{ date }}', {date: '4 Mar'}, 'Requested on 4 Mar'],
])('%s: %s %o', async (language, key, values, shown) => {
  await i18n.changeLanguage(language);
  expect(i18n.t(key, values)).toBe(shown);
});
