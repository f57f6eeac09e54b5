import i18n, {NAMESPACE} from '@/core/i18n';
import en from './en.json';
import fr from './fr.json';
import id from './id.json';
import ja from './ja-JP.json';
import ko from './ko-KR.json';
import ms from './ms.json';
import th from './th.json';
import vi from './vi.json';
import zhHans from './zh-Hans.json';
import zhTW from './zh-TW.json';

const tables = {en, id, fr, ms, th, vi, 'ja-JP': ja, 'ko-KR': ko, 'zh-Hans': zhHans, 'zh-TW': zhTW};

/**
 * Hands all translation tables to the translation library. They go right into its store, since the library's own
 * `addResourceBundle` would copy fifteen thousand texts at each start.
 */
export const loadResources = () => {
  for (const [language, table] of Object.entries(tables)) i18n.store.data[language] = {[NAMESPACE]: table};
};
