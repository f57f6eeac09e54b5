import i18n, {NAMESPACE} from '@/core/i18n';

beforeAll(async () => {
  await i18n.loadLanguages(['fr', 'vi']);
  // not translated yet
  const forms = {'{{count}} Crate_one': '{{count}} Crate', '{{count}} Crate_other': '{{count}} Crates'};
  i18n.addResources('en', NAMESPACE, {...forms, 'Sent on {{ date }}': 'Sent on {{ date }}'});
  i18n.addResources('fr', NAMESPACE, {'{{count}} Crate_one': null, '{{count}} Crate_other': null});
  i18n.addResources('vi', NAMESPACE, {'Sent on {{ date }}': null});
});

test.each([
  ['fr-CA', 'Save', {}, 'Enregistrer'],
  ['ja-JP', 'Save', {}, '保存'],
  ['de', 'Save', {}, 'Save'],
  // a text without a French translation follows the English plural
  ['fr', '{{count}} Crate', {count: 1}, '1 Crate'],
  ['fr', '{{count}} Crate', {count: 2}, '2 Crates'],
  ['id', '{{count}} Role', {count: 1}, '1 Posisi'],
  ['vi', 'Sent on {{ date }}', {date: '4 Mar'}, 'Sent on 4 Mar'],
])('%s: %s %o', async (language, key, values, shown) => {
  await i18n.changeLanguage(language);
  expect(i18n.t(key, values)).toBe(shown);
});
