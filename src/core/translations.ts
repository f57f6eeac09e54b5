import en from '@/locales/en.json';

type Table = Record<string, string | null>;

/** English texts stand in the code. This table has those that read otherwise than their key, such as plurals. */
export const english = en;

/** The other languages. Each table comes when its language is first shown. */
export const tables: Record<string, (() => Promise<{default: Table}>) | undefined> = {
  fr: () => import('@/locales/fr.json'),
  id: () => import('@/locales/id.json'),
  'ja-JP': () => import('@/locales/ja-JP.json'),
  'ko-KR': () => import('@/locales/ko-KR.json'),
  ms: () => import('@/locales/ms.json'),
  th: () => import('@/locales/th.json'),
  vi: () => import('@/locales/vi.json'),
  'zh-Hans': () => import('@/locales/zh-Hans.json'),
  'zh-TW': () => import('@/locales/zh-TW.json'),
};
