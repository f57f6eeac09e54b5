import type {AxiosError} from 'axios';

export const track = (_event: string, _properties?: Record<string, unknown>) => undefined;

/** Reports a failed request: its address, method, status and message, and nothing else of it. */
export const trackError = ({config, response, message}: AxiosError) =>
  track('Api Error', {url: config?.url, method: config?.method, status: response?.status, message});
