import axios, {type AxiosInstance, type AxiosRequestConfig} from 'axios';
import {buildConfig} from '@/platform/buildConfig';
import {getDeviceLocales} from '@/platform/locale';

/** In milliseconds. A call that has no answer by then fails. Transfers of files have longer limits of their own. */
const NO_ANSWER_AFTER = 30_000;

const baseConfig = (token?: string) => ({
  baseURL: buildConfig.VANTOR_URL,
  timeout: NO_ANSWER_AFTER,
  headers: {
    'Accept-Language': getDeviceLocales()[0] ?? 'en-US',
    'Content-Type': 'application/json;charset=UTF-8',
    ...(token && {Authorization: `Bearer ${token}`}),
  },
});

export const createAxiosInstance = (token: string): AxiosInstance => axios.create(baseConfig(token));

/** For the calls made before sign-in. */
export const createUnauthedAxiosInstance = (): AxiosInstance => axios.create(baseConfig());

/** Sends a failed request again, with the new token. The body and its content type stay as they were. */
export const retryRequest = <Reply>(token: string, failed: AxiosRequestConfig) => {
  const {baseURL, headers} = baseConfig(token);
  const contentType = failed.headers?.['Content-Type'] ?? headers['Content-Type'];
  return axios.request<Reply>({...failed, baseURL, headers: {...headers, 'Content-Type': contentType}});
};
