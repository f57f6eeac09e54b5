import i18n from 'i18next';
import 'intl-pluralrules'; // the phones' engine has none
import {initReactI18next} from 'react-i18next';
import {getDeviceLocales} from '@/platform/locale';

export const NAMESPACE = 'main';

const deviceLocale = () => getDeviceLocales()[0] ?? 'en';

const subtag = (tag: string) => tag.split('-', 1)[0];

/**
 * Chooses the translation tables for a language tag that has no table of its own name: the phone says "ja" or "zh-HK",
 * the tables are "ja-JP" and "zh-TW".
 */
export const fallbackLanguages = (tag: string): Record<string, string[]> => {
  const tables = {
    ja: 'ja-JP',
    ko: 'ko-KR',
    zh: /^zh-(TW|HK|MO)$|zh-Hant/.test(tag) ? 'zh-TW' : 'zh-Hans',
  }[subtag(tag) as 'ja' | 'ko' | 'zh'];
  return {...(tables && {[tag]: [tables, 'en']}), default: ['en']};
};

void i18n.use(initReactI18next).init({
  lng: deviceLocale(),
  fallbackLng: fallbackLanguages(deviceLocale()),
  ns: [NAMESPACE],
  defaultNS: NAMESPACE,
  // the key of a text is the whole English text, and may contain dots and colons
  keySeparator: false,
  nsSeparator: false,
  returnNull: false,
  interpolation: {escapeValue: false},
  react: {bindI18n: 'languageChanged editorSaved', useSuspense: false},
  resources: {},
  showSupportNotice: false,
});

export const getLocale = () => i18n.language || deviceLocale();

export default i18n;
