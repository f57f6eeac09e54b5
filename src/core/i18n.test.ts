import i18n, {fallbackLanguages, getLocale} from './i18n';

test.each([
  ['ja-JP', 'ja-JP'],
  ['ko', 'ko-KR'],
  ['zh-HK', 'zh-TW'],
  ['zh-Hant-TW', 'zh-TW'],
  ['zh-CN', 'zh-Hans'],
  ['kok-IN', undefined],
  ['fr-FR', undefined],
])('a phone in %s falls back to %s', (tag, table) => expect(fallbackLanguages(tag)[tag]?.[0]).toBe(table));

test('a key is the whole English text, which is shown where a translation is missing or empty', async () => {
  i18n.addResourceBundle('fr', 'main', {'Next: pay.': 'Ensuite : la paie.', Untranslated: null});
  await i18n.changeLanguage('fr-FR');
  expect(['Next: pay.', 'Untranslated', 'Hello {{name}}'].map(key => i18n.t(key, {name: '<b>'}))).toEqual([
    'Ensuite : la paie.',
    'Untranslated',
    'Hello <b>',
  ]);
  expect(getLocale()).toBe('fr-FR');
});
