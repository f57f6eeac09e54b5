import axios from 'axios';
import {api} from '@/core/api';
import {createUnauthedAxiosInstance} from '@/core/httpClient';
import type {ApplicationSettings} from '@/model/applicationSettings';
import {buildConfig} from '@/platform/buildConfig';

export const applicationSettingsApi = {
  retrieve: async (): Promise<ApplicationSettings> => {
    const {data} = await api.get<readonly {title: string; value: unknown}[] | undefined>('/application/settings');
    return Object.fromEntries((data ?? []).map(({title, value}) => [title, value]));
  },
  /** The flags that are published before sign-in. */
  retrieveUnauthFlags: async () => {
    const {data} = await createUnauthedAxiosInstance().get<ApplicationSettings>('/application/settings/unauth-flags');
    return data;
  },
};

/** Returns the country that the phone is in, which a public address tells from the connection. */
export const getCountryCodeFromCloudflare = async () => {
  const {data} = await axios.get<string>(`${buildConfig.TRACE_URL}/cdn-cgi/trace`, {responseType: 'text'});
  if (!data) throw new Error('No response from CloudFlare, could not determine location');
  const country = /loc=(.*)/.exec(data)?.[1];
  if (country === undefined) throw new Error(`No match for location in CloudFlare trace: ${data}`);
  return country;
};
