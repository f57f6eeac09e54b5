import {createUnauthedAxiosInstance} from '@/core/httpClient';
import {keyBy} from '@/core/values';
import type {Language} from '@/model/language';

export const languagesApi = {
  /** Works before sign-in. */
  list: async () => {
    const {data} = await createUnauthedAxiosInstance().get<readonly Language[] | undefined>('/languages');
    return keyBy(data ?? [], ({code}) => code);
  },
};
