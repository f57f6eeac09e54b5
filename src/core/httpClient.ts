import axios, {type AxiosInstance, type AxiosRequestConfig} from 'axios';
import {buildConfig} from '@/platform/buildConfig';
import {getDeviceLocales} from '@/platform/locale';

/** After this long without an answer there is none. Transfers of files set a limit of their own. */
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

/** Sends a failed request again, with new headers. Only its body stays as it was, and what tells the body's form. */
export const retryRequest = <Reply>(token: string, failed: AxiosRequestConfig) => {
  const {baseURL, headers} = baseConfig(token);
  const contentType = failed.headers?.['Content-Type'] ?? headers['Content-Type'];
  return axios.request<Reply>({...failed, baseURL, headers: {...headers, 'Content-Type': contentType}});
};
