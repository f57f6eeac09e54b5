import i18n from 'i18next';
import 'intl-pluralrules'; // the phones' engine has none
import {initReactI18next} from 'react-i18next';
import {getDeviceLocales} from '@/platform/locale';

export const NAMESPACE = 'main';

const deviceLocale = () => getDeviceLocales()[0] ?? 'en';

const subtag = (tag: string) => tag.split('-', 1)[0];

/** The tables that serve a language tag which has none under its own name. */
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
  // a key is the whole English text, dots and colons included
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
